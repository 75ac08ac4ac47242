export const buffer = {
  none: {
    label: "No buffer",
    desc: "No Auto Meal logged",
  },
  low: {
    label: "Small buffer",
    desc: "100 kcal / day, mostly carbs",
  },
  high: {
    label: "Large buffer",
    desc: "200 kcal / day, mostly carbs",
  },
  custom: {
    label: "Custom",
    desc: "Choose your own amount",
    placeholder: "e.g. 150",
    currentValue: "{{value}} kcal / day",
  },
} as const;

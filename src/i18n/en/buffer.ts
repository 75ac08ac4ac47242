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
    label: "",
    desc: "",
    placeholder: "",
    currentValue: "{{value}} kcal / day",
  },
};

export const deficit = {
  none: {
    label: "Maintaining",
    desc: "No calorie deficit",
  },
  small: {
    label: "Small deficit",
    desc: "−150 kcal / day",
  },
  safe: {
    label: "Safe reduction",
    desc: "−300 kcal / day",
  },
  custom: {
    label: "Custom",
    desc: "Choose your own amount",
    placeholder: "e.g. 250",
    currentValue: "−{{value}} kcal / day",
  },
} as const;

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
    label: "",
    desc: "",
    placeholder: "",
    currentValue: "−{{value}} kcal / day",
  },
};

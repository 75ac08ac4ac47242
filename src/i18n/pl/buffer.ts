export const buffer = {
  none: {
    label: "",
    desc: "",
  },
  low: {
    label: "",
    desc: "",
  },
  high: {
    label: "",
    desc: "",
  },
  custom: {
    label: "",
    desc: "",
    placeholder: "",
    currentValue: "",
  },
};

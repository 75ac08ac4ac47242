export const deficit = {
  none: {
    label: "",
    desc: "",
  },
  small: {
    label: "",
    desc: "",
  },
  safe: {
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

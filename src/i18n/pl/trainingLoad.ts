export const trainingLoad = {
  minimal: {
    label: "",
    desc: "",
  },
  light: {
    label: "",
    desc: "",
  },
  moderate: {
    label: "",
    desc: "",
  },
  heavy: {
    label: "",
    desc: "",
  },
  competitive: {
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

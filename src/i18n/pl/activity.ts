export const activity = {
  sedentary: {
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
  active: {
    label: "",
    desc: "",
  },
  extra: {
    label: "",
    desc: "",
  },
};

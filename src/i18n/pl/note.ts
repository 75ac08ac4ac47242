export const note = {
  title: "",
  placeholder: "",
  save: "",
};

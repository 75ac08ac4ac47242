export const listFilter = {
  title: "",
  apply: "",
  clear: "",
  adjust: "",
  tags: "",
  from: "",
  to: "",
  sort: "",
  dirDesc: "",
  dirAsc: "",
};

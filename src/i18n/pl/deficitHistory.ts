export const deficitHistory = {
  title: "",
  empty: "",
  cutStarted: "",
};

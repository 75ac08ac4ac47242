export const syncNeeded = {
  title: "",
  message: "",
  syncNow: "",
  later: "",
};

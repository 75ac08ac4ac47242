export const playUpdate = {
  readyTitle: "",
  readyMessage: "",
  restart: "",
  later: "",
  check: "",
  downloading: "",
  upToDate: "",
  checkFailed: "",
};

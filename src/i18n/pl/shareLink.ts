export const shareLink = {
  title: "",
  resolving: "",
  notFoundMessage: "",
  expiredMessage: "",
  networkMessage: "",
  invalidKeyMessage: "",
  retry: "",
};

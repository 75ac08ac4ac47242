export const libraryLabel = {
  title: "",
  accept: "",
  discard: "",
};

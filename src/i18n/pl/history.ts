export const history = {
  empty: "",
  searchPlaceholder: "",
  noResults: "",
  removeAll: "",
  removeAllTitle: "",
  removeAllMessage: "",
  filter: {
    date: "",
    sortOrder: "",
    sortKcal: "",
    sortName: "",
  },
};

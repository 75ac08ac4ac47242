/**
 * Polish labels for a filter and sort panel, covering tags, a from–to range and sort direction.
 */
export const listFilter = {
  title: "Filtry i sortowanie",
  apply: "Zastosuj",
  clear: "Wyczyść",
  adjust: "Zmień filtry",
  tags: "Tagi",
  from: "Od",
  to: "Do",
  sort: "Sortowanie",
  dirDesc: "Malejąco",
  dirAsc: "Rosnąco",
};

export const history = {
  empty: "Nie masz jeszcze żadnych wpisów.",
  searchPlaceholder: "Szukaj jedzenia",
  noResults: "Żaden wpis nie pasuje do filtrów",
  removeAll: "Usuń wszystko",
  removeAllTitle: "Usunąć całą historię?",
  removeAllMessage:
    "Z historii znikną wszystkie wpisy jedzenia. Dania i baza produktów zostaną bez zmian.",
  filter: {
    date: "Data",
    sortOrder: "Kolejność",
    sortKcal: "Kalorie",
    sortName: "Nazwa",
  },
};

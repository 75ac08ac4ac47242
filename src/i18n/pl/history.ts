/**
 * Polish texts for searching, filtering and emptying the food history. In `filter`, `date` names
 * the entry's date, while `sortOrder` reads as the date of adding. The removal warning promises
 * that dishes and the food database stay untouched, so the action behind it has to keep to that.
 */
export const history = {
  empty: "Nie masz jeszcze żadnych wpisów.",
  searchPlaceholder: "Szukaj w historii",
  noResults: "Żaden wpis nie pasuje do filtrów",
  removeAll: "Usuń wszystko",
  removeAllTitle: "Usunąć całą historię?",
  removeAllMessage:
    "Z historii znikną wszystkie wpisy o jedzeniu. Dania i baza produktów zostaną bez zmian.",
  filter: {
    date: "Data",
    sortOrder: "Data dodania",
    sortKcal: "Kalorie",
    sortName: "Nazwa",
  },
};

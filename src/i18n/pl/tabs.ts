/**
 * Polish tab names; `history` and `foodHistory` are separate labels, the second naming entries
 * explicitly.
 */
export const tabs = {
  today: "Dziś",
  stats: "Statystyki",
  dishes: "Dania",
  profile: "Profil",
  foods: "Produkty",
  history: "Historia",
  foodHistory: "Historia wpisów",
};

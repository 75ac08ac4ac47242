/**
 * Polish prompt shown when values differ from the food database, compared per 100 g, with a choice
 * to update or keep the current ones.
 */
export const libraryLabel = {
  title: "Inne wartości niż w bazie (na 100 g)",
  accept: "Zaktualizuj",
  discard: "Zostaw obecne",
};

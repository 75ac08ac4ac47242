/**
 * Polish texts for logging a dish or updating its entry. Ingredients toggle by tap, so the exclude
 * and include hints differ in the tap half and share the swipe half, which adds the ingredient on
 * its own. `enterValidWeights` states the minimum: one ingredient with a valid weight.
 */
export const logDish = {
  title: "Dodaj danie",
  updateInLog: "Zaktualizuj wpis",
  chooseDish: "Wybierz danie",
  noDishes: "Nie masz jeszcze dań",
  logButton: "Dodaj danie",
  enterValidWeights: "Podaj prawidłową wagę przynajmniej jednego składnika",
  share: "Udostępnij danie",
  moreActions: "Więcej opcji",
  tapToExcludeIngredient: "Dotknij: pomiń · przesuń: dodaj osobno",
  tapToIncludeIngredient: "Dotknij: przywróć · przesuń: dodaj osobno",
  useAsFood: "Dodaj osobno",
  swipeHint: {
    title: "Przesuń składnik",
    body: "Każdy składnik możesz przesunąć w lewo. Dodasz go wtedy do dziennika osobno, jako zwykły produkt.",
  },
};

/**
 * Polish labels for the detail view of one logged entry. `dominantMacro` supplies the percent sign
 * itself, so `pct` is passed as a bare number: 62 renders as "· 62%".
 */
export const entryDetail = {
  barcodeNotAvailable: "brak",
  title: "Szczegóły",
  addToLog: "Dodaj do dziennika",
  moreActions: "Więcej opcji",
  removeFromSimulation: "Usuń z symulacji",
  share: "Udostępnij wpis",
  goToDish: "Przejdź do dania",
  dominantMacro: "Głównie {{macro}} · {{pct}}%",
  pctOfKcal: "% kalorii",
  perHundredG: "kcal / 100 g",
};

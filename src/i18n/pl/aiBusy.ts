export const aiBusy = {
  analysis: "Analizuję twój trening…",
  estimate: "Szacuję z pomocą AI…",
  proposal: "Dobieram produkty…",
  diet: "Analizuję twoją dietę…",
};

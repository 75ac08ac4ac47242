export const entryDetail = {
  barcodeNotAvailable: "not available",
  title: "Details",
  addToLog: "Add to log",
  moreActions: "More actions",
  removeFromSimulation: "Remove from simulation",
  share: "Share entry",
  goToDish: "Go to dish",
  dominantMacro: "Mostly {{macro}} · {{pct}}%",
  pctOfKcal: "% of kcal",
  perHundredG: "kcal / 100 g",
} as const;

export const entryDetail = {
  barcodeNotAvailable: "",
  title: "",
  addToLog: "",
  moreActions: "",
  removeFromSimulation: "",
  share: "",
  goToDish: "",
  dominantMacro: "",
  pctOfKcal: "",
  perHundredG: "",
};

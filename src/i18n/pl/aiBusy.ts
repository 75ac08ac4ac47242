export const aiBusy = {
  analysis: "",
  estimate: "",
  proposal: "",
  diet: "",
};

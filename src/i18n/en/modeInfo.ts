export const modeInfo = {
  title: "Active modes",
  carbLoadTitle: "",
  carbLoadBody: "",
  preRaceTitle: "",
  preRaceBody: "",
  rampTitle: "",
  rampBody: "",
  pauseTitle: "",
  pauseBody: "",
  ultraTitle: "Ultra mode",
  ultraBody: "",
};

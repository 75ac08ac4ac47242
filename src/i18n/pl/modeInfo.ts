export const modeInfo = {
  title: "",
  carbLoadTitle: "",
  carbLoadBody: "",
  preRaceTitle: "",
  preRaceBody: "",
  rampTitle: "",
  rampBody: "",
  pauseTitle: "",
  pauseBody: "",
  ultraTitle: "",
  ultraBody: "",
};

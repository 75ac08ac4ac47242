export const raceMode = {
  modalTitle: "",
  modalBody: "",
  softWarning: "",
  ultraBadge: "Ultra mode",
  loggedTodayLabel: "",
  softThresholdLabel: "",
  hardThresholdLabel: "",
};

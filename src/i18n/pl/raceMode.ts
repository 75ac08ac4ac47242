export const raceMode = {
  modalTitle: "",
  modalBody: "",
  softWarning: "",
  ultraBadge: "",
  loggedTodayLabel: "",
  softThresholdLabel: "",
  hardThresholdLabel: "",
};

export const autoMeal = {
  title: "",
  entryName: "",
  rowSubtitle: "",
  explanation: "",
  editHint: "",
  frozenHint: "",
  goToProfile: "",
};

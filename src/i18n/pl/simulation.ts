export const simulation = {
  title: "",
  badgeLabel: "",
  badgeLabelActive: "",
  empty: "",
  applyAll: "",
  createDish: "",
  clearAll: "",
  moreActions: "",
  share: "",
  addToSimulation: "",
  previewSectionLabel: "",
  hint: "",
  longPressHint: "",
  helpTitle: "",
  help: {
    overview: {
      title: "",
      body: "",
    },
    totals: {
      title: "",
      body: "",
    },
    actions: {
      title: "",
      body: "",
    },
    deactivate: {
      title: "",
      body: "",
    },
  },
};

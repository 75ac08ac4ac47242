export const simulation = {
  title: "Simulation",
  badgeLabel: "Simulate",
  badgeLabelActive: "Stop simulating",
  empty:
    "Nothing in your simulation basket yet. Add items from Today or History, or from the Add Entry / Log Dish screens.",
  applyAll: "Log everything",
  createDish: "Create dish",
  clearAll: "Clear all",
  moreActions: "",
  share: "",
  addToSimulation: "Add to simulation",
  previewSectionLabel: "Simulated (not saved)",
  hint: "Tap to open, long-press for quick actions",
  longPressHint: "Long-press to reopen the simulation basket",
  helpTitle: "About Simulation",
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

export const simulation = {
  title: "Simulation",
  badgeLabel: "Simulate",
  badgeLabelActive: "Stop simulating",
  empty:
    "Nothing in your simulation basket yet. Add items from Today or History, or from the Add Entry / Log Dish screens.",
  applyAll: "Log everything",
  createDish: "Create dish",
  clearAll: "Clear all",
  moreActions: "More actions",
  share: "Share basket",
  addToSimulation: "Add to simulation",
  park: "Park",
  unpark: "Bring back",
  previewSectionLabel: "Simulated (not saved)",
  hint: "Tap to open, long-press for quick actions",
  longPressHint: "Long-press to reopen the simulation basket",
  helpTitle: "About Simulation",
  help: {
    overview: {
      title: "What is the simulation basket?",
      body: 'A place to try out food before you log it. "Simulate" shows the basket on the Dashboard together with what you\'ve already logged, so you see how it would change your day. It works for today only, and nothing is added to your log.',
    },
    totals: {
      title: "Basket totals",
      body: "The calories and macros at the top are the sum of all active items. Parked items don't count.",
    },
    actions: {
      title: "Log everything & Create dish",
      body: '"Log everything" moves all active items from the basket to today\'s log. "Create dish" starts a new dish with them as ingredients and leaves the basket as it is.',
    },
    deactivate: {
      title: "Parking an item",
      body: "Swipe an item left and tap the flask to park it: it stays in the basket but doesn't count. Do the same again to bring it back.",
    },
  },
} as const;

export const raceMode = {
  modalTitle: "⚠️ Race/Ultra Day Detected",
  modalBody:
    "You've burned {{kcal}} kcal. That's too much for daily macro math, so your targets are suspended for today.",
  softWarning: "Big training day. Eat enough to recover, even if your macros don't add up exactly.",
  ultraBadge: "Ultra mode",
  loggedTodayLabel: "kcal eaten · no targets on an ultra day",
  softThresholdLabel: "Big training day above",
  hardThresholdLabel: "Ultra mode above",
} as const;

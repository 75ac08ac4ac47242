export const quickActions = {
  syncIntervals: "Sync intervals.icu",
} as const;

export const quickActions = {
  syncIntervals: "Sync intervals.icu",
};

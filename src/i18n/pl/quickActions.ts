/**
 * Polish label for the quick action that starts an intervals.icu sync.
 */
export const quickActions = {
  syncIntervals: "Synchronizuj intervals.icu",
};

export const quickActions = {
  syncIntervals: "",
};

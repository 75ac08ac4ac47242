export const calendar = {
  title: "Calendar",
  today: "Today",
  legendOnTrack: "On track",
  legendOverTarget: "Over target",
  legendOverMaintenance: "Overeating",
  previousDay: "Previous day",
  nextDay: "Next day",
  previousMonth: "Previous month",
  nextMonth: "Next month",
} as const;

export const calendar = {
  title: "Calendar",
  today: "Today",
  legendOnTrack: "On track",
  legendOverTarget: "Over target",
  legendOverMaintenance: "Overeating",
};

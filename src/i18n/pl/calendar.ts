export const calendar = {
  title: "Kalendarz",
  today: "Dziś",
  legendOnTrack: "W normie",
  legendOverTarget: "Ponad cel",
  legendOverMaintenance: "Nadwyżka",
};

export const calendar = {
  title: "Kalendarz",
  today: "Dziś",
  legendOnTrack: "W normie",
  legendOverTarget: "Ponad cel",
  legendOverMaintenance: "Nadwyżka",
  previousDay: "Poprzedni dzień",
  nextDay: "Następny dzień",
  previousMonth: "Poprzedni miesiąc",
  nextMonth: "Następny miesiąc",
};

export const calendar = {
  title: "",
  today: "",
  legendOnTrack: "",
  legendOverTarget: "",
  legendOverMaintenance: "",
};

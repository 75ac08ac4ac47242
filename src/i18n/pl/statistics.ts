export const statistics = {
  log: "",
  stats: "",
  noEntries: "",
  thisWeek: "",
  thisMonth: "",
  calories: "",
  totalKcal: "",
  avgPerDay: "",
  macros: "",
  activity: "",
  totalBurned: "",
};

export const statistics = {
  log: "Log",
  stats: "Stats",
  noEntries: "No entries yet",
  thisWeek: "This week",
  thisMonth: "This month",
  calories: "Calories",
  totalKcal: "Total kcal",
  avgPerDay: "Avg / day",
  macros: "Macros",
  activity: "Activity",
  totalBurned: "Total burned",
} as const;

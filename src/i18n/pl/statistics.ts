/**
 * Polish labels for the log and statistics views, covering weekly and monthly totals, daily
 * averages, macros and burned energy.
 */
export const statistics = {
  log: "Dziennik",
  stats: "Statystyki",
  noEntries: "Brak wpisów",
  thisWeek: "Ten tydzień",
  thisMonth: "Ten miesiąc",
  calories: "Kalorie",
  totalKcal: "Razem kcal",
  avgPerDay: "Średnio dziennie",
  macros: "Makroskładniki",
  activity: "Aktywność",
  totalBurned: "Razem spalone",
};

export const tabs = {
  today: "Dashboard",
  stats: "Stats",
  dishes: "Dishes",
  profile: "Profile",
  foods: "Foods",
  history: "History",
  foodHistory: "Food History",
} as const;

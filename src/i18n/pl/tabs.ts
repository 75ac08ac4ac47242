export const tabs = {
  today: "",
  stats: "",
  dishes: "",
  profile: "",
  foods: "",
  history: "",
  foodHistory: "",
};

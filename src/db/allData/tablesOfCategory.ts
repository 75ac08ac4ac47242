import type { DataCategory } from "@/records/dataCategories";
import type { DataExport } from "./exportAllData";

/** What each part of the data is made of. Drafts go with the records that they change. */
export const tablesOfCategory: Record<DataCategory, readonly (keyof DataExport)[]> = {
  log: ["entries", "meal_tags", "daily_targets", "weight_entries", "basket_items"],
  archive: ["entries_archive"],
  profile: ["profile", "note", "deficit_phases"],
  dishes: ["dishes", "dish_ingredients", "drafts"],
  foods: ["food_library", "drafts"],
  events: ["events"],
  trainingPlans: ["training_plans", "training_plan_weeks"],
  mealReminders: ["reminders"],
  theme: [],
  reminders: [],
};

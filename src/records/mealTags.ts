import type { TagColorKey } from "@/values/tagColors";

export const MAX_MEAL_TAGS = 10;

/** The tags of a new database. Their names are the same in every language. */
export const DEFAULT_MEAL_TAGS: readonly { name: string; color: TagColorKey }[] = [
  { name: "Breakfast", color: "amber" },
  { name: "Lunch", color: "green" },
  { name: "Dinner", color: "indigo" },
  { name: "Snack", color: "teal" },
  { name: "Dessert", color: "pink" },
];

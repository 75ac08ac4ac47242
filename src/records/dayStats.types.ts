/** The sums over a date's entries. */
export interface DayStatsRow {
  date: string;
  food_kcal: number;
  protein_g: number;
  fat_g: number;
  carbs_g: number;
  fiber_g: number;
  activity_kcal: number;
  /** The carbohydrate among it. */
  activity_carbs_g?: number;
  /** False when the only food is the auto meal, which nobody logged. Unknown for archived days. */
  has_logged_food?: boolean;
}

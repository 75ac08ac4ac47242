import { type FuelTier, isLongTier } from "@/diet/fuelTiers";
import { reinferLegacyRaceTier } from "@/diet/inferFuelTier";
import { toFuelTier } from "@/diet/toFuelTier";
import type { Database, RunResult, SqlValue } from "@/platform/database/database.types";
import { encryptKey } from "@/platform/keyCipher";
import { DEFAULT_PLAN_SPORTS_JSON } from "@/training/plans/planSports";
import { nowIso } from "@/values/dates";
import { fmt1 } from "@/values/numbers";
import type {
  BasketItemRow,
  DailyTargetRow,
  DeficitPhaseRow,
  DishIngredientRow,
  DishTableRow,
  EntriesArchiveRow,
  EntryRow,
  EventTableRow,
  FoodLibraryRow,
  FormDraftRow,
  MealTagRow,
  ProfileTableRow,
  ReminderRow,
  TrainingPlanRow,
  TrainingPlanWeekRow,
  WeightEntryRow,
} from "./rows.types";
import { type ColumnRule, type ColumnRules, type InsertOptions, rowWriters } from "./rowWriters";

/** A row to be written: what it need not give is filled in. */
type New<Row, Given extends keyof Row> = Pick<Row, Given> & {
  [Column in Exclude<keyof Row, Given>]?: Row[Column] | null;
};
type WithFlags<Row, Flag extends keyof Row> = Omit<Row, Flag> & {
  [Column in Flag]?: boolean | number | null;
};

// A value that is missing and has no stand-in becomes NULL, which the table refuses if it must.
const asGiven: ColumnRule = (value) => (value ?? null) as SqlValue;
const rounded: ColumnRule = (value) => fmt1(value);
const orNow: ColumnRule = (value) => (value ?? nowIso()) as SqlValue;
const or =
  (standIn: SqlValue): ColumnRule =>
  (value) =>
    (value ?? standIn) as SqlValue;
const flagOr =
  (standIn: 0 | 1): ColumnRule =>
  (value) =>
    Number(Boolean(value ?? standIn));

type NewEntry = New<
  EntryRow,
  "id" | "food_name" | "date" | "quantity" | "kcal" | "entry_type" | "source"
>;

const ENTRY_COLUMNS: ColumnRules<NewEntry> = {
  id: asGiven,
  food_id: asGiven,
  food_name: asGiven,
  date: asGiven,
  quantity: asGiven,
  kcal: rounded,
  protein_g: rounded,
  fat_g: rounded,
  carbs_g: rounded,
  fiber_g: rounded,
  minerals_json: asGiven,
  vitamins_json: asGiven,
  synced_at: asGiven,
  entry_type: asGiven,
  source: asGiven,
  kcal_provided: asGiven,
  tag_id: asGiven,
  pieces: asGiven,
  macro_mode: or("per100"),
  user_id: asGiven,
  updated_at: orNow,
  activity_json: asGiven,
  dish_id: asGiven,
  logged_at: asGiven,
};

export const [insertEntryRow, insertEntryRows] = rowWriters("entries", ENTRY_COLUMNS, {
  merge: { logged_at: "coalesce(excluded.logged_at, entries.logged_at)" },
});

const DISH_COLUMNS: ColumnRules<New<DishTableRow, "id" | "name" | "created_at">> = {
  id: asGiven,
  name: asGiven,
  created_at: asGiven,
  default_tag_id: asGiven,
  user_id: asGiven,
  updated_at: orNow,
};

export const [insertDishRow, insertDishRows] = rowWriters("dishes", DISH_COLUMNS);

type NewDishIngredient = New<
  DishIngredientRow,
  "id" | "dish_id" | "food_name" | "weight" | "kcal_per_100" | "sort_order"
>;

const DISH_INGREDIENT_COLUMNS: ColumnRules<NewDishIngredient> = {
  id: asGiven,
  dish_id: asGiven,
  food_name: asGiven,
  weight: asGiven,
  kcal_per_100: rounded,
  protein_per_100: rounded,
  fat_per_100: rounded,
  carbs_per_100: rounded,
  fiber_per_100: rounded,
  sort_order: asGiven,
  macro_mode: or("per100"),
  pieces: asGiven,
  user_id: asGiven,
  updated_at: orNow,
};

export const [insertDishIngredientRow, insertDishIngredientRows] = rowWriters(
  "dish_ingredients",
  DISH_INGREDIENT_COLUMNS,
);

const FOOD_LIBRARY_COLUMNS: ColumnRules<
  New<FoodLibraryRow, "id" | "name" | "kcal_per_100" | "source" | "created_at">
> = {
  id: asGiven,
  remote_id: asGiven,
  name: asGiven,
  kcal_per_100: rounded,
  protein_per_100: rounded,
  fat_per_100: rounded,
  carbs_per_100: rounded,
  fiber_per_100: rounded,
  source: asGiven,
  created_at: asGiven,
  synced_at: asGiven,
  user_id: asGiven,
  updated_at: orNow,
  barcode: asGiven,
  serving_weight: asGiven,
};

export const [insertFoodLibraryRow, insertFoodLibraryRows] = rowWriters(
  "food_library",
  FOOD_LIBRARY_COLUMNS,
  {
    // Built-in and community foods are renewed time and again, so they would always be the newer ones.
    winsAnyway: `food_library.source IN ('seed', 'community') AND food_library.deleted_at IS NULL
     AND excluded.source NOT IN ('seed', 'community')`,
  },
);

const WEIGHT_ENTRY_COLUMNS: ColumnRules<
  New<WeightEntryRow, "id" | "date" | "weight_kg" | "created_at">
> = {
  id: asGiven,
  date: asGiven,
  weight_kg: asGiven,
  muscle_pct: asGiven,
  fat_pct: asGiven,
  visceral_fat_pct: asGiven,
  created_at: asGiven,
  user_id: asGiven,
  updated_at: orNow,
};

export const [insertWeightEntryRow, insertWeightEntryRows] = rowWriters(
  "weight_entries",
  WEIGHT_ENTRY_COLUMNS,
);

const MEAL_TAG_COLUMNS: ColumnRules<New<MealTagRow, "id" | "name" | "color" | "sort_order">> = {
  id: asGiven,
  name: asGiven,
  color: asGiven,
  sort_order: asGiven,
  user_id: asGiven,
  updated_at: orNow,
};

export const [insertMealTagRow, insertMealTagRows] = rowWriters("meal_tags", MEAL_TAG_COLUMNS);

const REMINDER_COLUMNS: ColumnRules<
  New<ReminderRow, "id" | "label" | "hour" | "minute" | "enabled">
> = {
  id: asGiven,
  label: asGiven,
  hour: asGiven,
  minute: asGiven,
  enabled: asGiven,
  condition_tag_id: asGiven,
  user_id: asGiven,
  updated_at: orNow,
  weekdays: asGiven,
  date: asGiven,
  end_hour: asGiven,
  interval_hours: asGiven,
  kind: asGiven,
};

export const [insertReminderRow, insertReminderRows] = rowWriters("reminders", REMINDER_COLUMNS);

const DAILY_TARGET_COLUMNS: ColumnRules<
  New<DailyTargetRow, "id" | "date" | "kcal_target" | "protein_g" | "fat_g" | "carbs_g">
> = {
  id: asGiven,
  date: asGiven,
  kcal_target: asGiven,
  protein_g: asGiven,
  fat_g: asGiven,
  carbs_g: asGiven,
  user_id: asGiven,
  updated_at: orNow,
};

export const [insertDailyTargetRow, insertDailyTargetRows] = rowWriters(
  "daily_targets",
  DAILY_TARGET_COLUMNS,
);

const BASKET_ITEM_COLUMNS: ColumnRules<
  New<BasketItemRow, "id" | "basket_type" | "food_name" | "quantity" | "kcal">
> = {
  id: asGiven,
  basket_type: asGiven,
  source_entry_id: asGiven,
  food_name: asGiven,
  quantity: asGiven,
  kcal: rounded,
  protein_g: rounded,
  fat_g: rounded,
  carbs_g: rounded,
  fiber_g: rounded,
  tag_id: asGiven,
  created_at: orNow,
  active: or(1),
  pieces: asGiven,
  macro_mode: or("per100"),
  basket_name: asGiven,
  dish_id: asGiven,
  dish_fraction: asGiven,
};

export const [insertBasketItemRow, insertBasketItemRows] = rowWriters(
  "basket_items",
  BASKET_ITEM_COLUMNS,
);

/** Left out, `fuel_tier` is made from the other fields; null counts as a tier that is not known. */
type NewEvent = WithFlags<
  New<EventTableRow, "id" | "name" | "date">,
  "is_race" | "long_event" | "dismissed_prompt" | "fuel_plan"
>;

const EVENT_COLUMNS: ColumnRules<NewEvent> = {
  id: asGiven,
  user_id: asGiven,
  source: or("manual"),
  intervals_id: asGiven,
  name: asGiven,
  date: asGiven,
  priority: asGiven,
  sport: asGiven,
  distance_m: asGiven,
  is_race: flagOr(1),
  long_event: flagOr(0),
  dismissed_prompt: flagOr(0),
  event_json: asGiven,
  updated_at: orNow,
  kind: or("event"),
  fuel_tier: asGiven,
  expected_min: asGiven,
  fuel_plan: flagOr(0),
};

export const [insertEventRow, insertEventRows] = rowWriters("events", EVENT_COLUMNS, {
  prepare: settleFuelling,
});

function settleFuelling(event: NewEvent): NewEvent {
  const isPlatformRace = event.source === "intervals" && (event.kind ?? "event") === "event";
  const legacyTier =
    event.fuel_tier === undefined && isPlatformRace ? reinferLegacyRaceTier(event) : null;
  const tier = toFuelTier(event.fuel_tier) ?? legacyTier ?? tierFromFlag(event.long_event);
  return {
    ...event,
    fuel_tier: tier,
    long_event: isLongTier(tier),
    fuel_plan: event.fuel_plan ?? isPlatformRace,
  };
}

const DEFICIT_PHASE_COLUMNS: ColumnRules<
  New<DeficitPhaseRow, "id" | "cut_id" | "kind" | "start_date">
> = {
  id: asGiven,
  cut_id: asGiven,
  kind: asGiven,
  reason: asGiven,
  start_date: asGiven,
  end_date: asGiven,
  kcal: asGiven,
  user_id: asGiven,
  updated_at: orNow,
};

export const [insertDeficitPhaseRow, insertDeficitPhaseRows] = rowWriters(
  "deficit_phases",
  DEFICIT_PHASE_COLUMNS,
);

const DRAFT_COLUMNS: ColumnRules<New<FormDraftRow, "id" | "kind" | "payload">> = {
  id: asGiven,
  kind: asGiven,
  target_id: asGiven,
  payload: asGiven,
  created_at: orNow,
  user_id: asGiven,
  updated_at: orNow,
};

export const [, insertDraftRows] = rowWriters("drafts", DRAFT_COLUMNS);

const TRAINING_PLAN_COLUMNS: ColumnRules<
  New<TrainingPlanRow, "id" | "target_kind" | "level" | "start_date">
> = {
  id: asGiven,
  target_kind: asGiven,
  target_event_id: asGiven,
  target_text: asGiven,
  level: asGiven,
  hours_per_week: asGiven,
  start_date: asGiven,
  event_date: asGiven,
  total_weeks: asGiven,
  status: or("active"),
  current_week: or(0),
  ended_at: asGiven,
  attachments_json: asGiven,
  reminder_id: asGiven,
  user_id: asGiven,
  updated_at: orNow,
  sports_json: or(DEFAULT_PLAN_SPORTS_JSON),
  availability_note: asGiven,
};

export const [insertTrainingPlanRow, insertTrainingPlanRows] = rowWriters(
  "training_plans",
  TRAINING_PLAN_COLUMNS,
);

const TRAINING_PLAN_WEEK_COLUMNS: ColumnRules<
  New<TrainingPlanWeekRow, "id" | "plan_id" | "week_index" | "phase" | "week_start">
> = {
  id: asGiven,
  plan_id: asGiven,
  week_index: asGiven,
  block_index: or(0),
  phase: asGiven,
  week_start: asGiven,
  summary_json: asGiven,
  note: asGiven,
  sessions_json: asGiven,
  generated_at: asGiven,
  user_id: asGiven,
  updated_at: orNow,
};

export const [insertTrainingPlanWeekRow, insertTrainingPlanWeekRows] = rowWriters(
  "training_plan_weeks",
  TRAINING_PLAN_WEEK_COLUMNS,
);

const ENTRIES_ARCHIVE_COLUMNS: ColumnRules<
  New<EntriesArchiveRow, "date" | "kcal" | "fat" | "carbs" | "protein" | "entry_count">
> = {
  user_id: or(""),
  date: asGiven,
  kcal: asGiven,
  fat: asGiven,
  carbs: asGiven,
  protein: asGiven,
  fiber: or(0),
  entry_count: asGiven,
  updated_at: orNow,
};

export const [, insertEntriesArchiveRows] = rowWriters("entries_archive", ENTRIES_ARCHIVE_COLUMNS);

/** With plain keys; left out, `pre_event_tier` is made from the flag beside it. */
type NewProfile = WithFlags<
  New<ProfileTableRow, never>,
  | "recovery_mode_active"
  | "pre_event_active"
  | "pre_event_long_event"
  | "cut_breaks_enabled"
  | "protein_multiplier_is_custom"
>;

export async function insertProfileRow(
  db: Database,
  profile: NewProfile,
  options?: InsertOptions,
): Promise<RunResult> {
  const { intervals_icu_api_key, gemini_api_key } = profile;
  return insertSealedProfileRow(
    db,
    {
      ...profile,
      intervals_icu_api_key: intervals_icu_api_key && (await encryptKey(intervals_icu_api_key)),
      gemini_api_key: gemini_api_key && (await encryptKey(gemini_api_key)),
    },
    options,
  );
}

const PROFILE_COLUMNS: ColumnRules<NewProfile> = {
  id: () => 1,
  weight_kg: asGiven,
  height_cm: asGiven,
  age: asGiven,
  sex: asGiven,
  activity_level: asGiven,
  updated_at: orNow,
  synced_at: asGiven,
  language: asGiven,
  rmr_override: asGiven,
  deficit_kcal: asGiven,
  auto_buffer_kcal: asGiven,
  protein_override: asGiven,
  fat_override: asGiven,
  carbs_override: asGiven,
  race_soft_threshold_kcal: asGiven,
  race_hard_threshold_kcal: asGiven,
  recovery_mode_active: flagOr(0),
  recovery_days: asGiven,
  recovery_start_date: asGiven,
  recovery_end_date: asGiven,
  recovery_last_reprompt_date: asGiven,
  recovery_reason: asGiven,
  pre_event_active: flagOr(0),
  pre_event_date: asGiven,
  pre_event_long_event: flagOr(0),
  cut_planned_weeks: asGiven,
  cut_breaks_enabled: flagOr(1),
  cut_break_every_weeks: asGiven,
  cut_break_days: asGiven,
  training_background: asGiven,
  protein_multiplier: asGiven,
  protein_multiplier_is_custom: flagOr(0),
  intervals_icu_api_key: asGiven,
  gemini_api_key: asGiven,
  intervals_icu_athlete_id: asGiven,
  user_id: asGiven,
  pre_event_tier: asGiven,
};

const [insertSealedProfileRow] = rowWriters("profile", PROFILE_COLUMNS, {
  prepare: (profile) => ({
    ...profile,
    pre_event_tier:
      profile.pre_event_tier === undefined
        ? tierFromFlag(profile.pre_event_long_event)
        : toFuelTier(profile.pre_event_tier),
  }),
});

function tierFromFlag(isLong: unknown): FuelTier {
  return isLong ? "long" : "short";
}

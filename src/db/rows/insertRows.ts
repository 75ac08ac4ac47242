import type { Database, RunResult, SqlValue } from "@/platform/database/database.types";
import { type FuelTier, isLongTier, toFuelTier } from "@/records/fuelTiers";
import { reinferLegacyRaceTier } from "@/records/inferFuelTier";
import { DEFAULT_PLAN_SPORTS_JSON } from "@/records/planSports";
import type { TableRows } from "@/records/rows.types";
import { mapPer100Columns } from "@/records/totals";
import { fmt1 } from "@/values/numbers";
import { type ColumnRule, type InsertOptions, orNow, rowWriters } from "./rowWriters";
import { withEncryptedKeys } from "./storedKeys";

/** A row to be written: what it need not give is filled in. */
type New<Table extends keyof TableRows, Given extends keyof TableRows[Table]> = Pick<
  TableRows[Table],
  Given
> & {
  [Column in Exclude<keyof TableRows[Table], Given>]?: TableRows[Table][Column] | null;
};
type WithFlags<Row, Flag extends keyof Row> = Omit<Row, Flag> & {
  [Column in Flag]?: boolean | number | null;
};

const rounded: ColumnRule = (value) => fmt1(value);
const or =
  (standIn: SqlValue): ColumnRule =>
  (value) =>
    (value ?? standIn) as SqlValue;
const flagOr =
  (standIn: 0 | 1): ColumnRule =>
  (value) =>
    Number(Boolean(value ?? standIn));
/** Leaves a new row to the next start or sign-in, which claims what is nobody's. */
const orNobody = or(null);

/** For what was eaten or may be. */
const FOOD_COLUMNS = {
  kcal: rounded,
  protein_g: rounded,
  fat_g: rounded,
  carbs_g: rounded,
  fiber_g: rounded,
  macro_mode: or("per100"),
};

const ROUNDED_PER_100 = mapPer100Columns(() => rounded);

export const [insertEntryRow, insertEntryRows] = rowWriters<
  New<"entries", "id" | "food_name" | "date" | "quantity" | "kcal" | "entry_type" | "source">
>("entries", {
  columns: { ...FOOD_COLUMNS, entry_type: or("food"), source: or("manual") },
  merge: { logged_at: "coalesce(excluded.logged_at, entries.logged_at)" },
});

export const [insertDishRow, insertDishRows] =
  rowWriters<New<"dishes", "id" | "name" | "created_at">>("dishes");

export const [insertDishIngredientRow, insertDishIngredientRows] = rowWriters<
  New<"dish_ingredients", "id" | "dish_id" | "food_name" | "weight" | "kcal_per_100" | "sort_order">
>("dish_ingredients", { columns: { ...ROUNDED_PER_100, macro_mode: or("per100") } });

export const [insertFoodLibraryRow, insertFoodLibraryRows] = rowWriters<
  New<"food_library", "id" | "name" | "kcal_per_100" | "source" | "created_at">
>("food_library", {
  columns: ROUNDED_PER_100,
  // Built-in and community foods are renewed time and again, so they would always be the newer ones.
  winsAnyway: `food_library.source IN ('seed', 'community') AND food_library.deleted_at IS NULL
     AND excluded.source NOT IN ('seed', 'community')`,
});

export const [insertWeightEntryRow, insertWeightEntryRows] =
  rowWriters<New<"weight_entries", "id" | "date" | "weight_kg" | "created_at">>("weight_entries");

export const [insertMealTagRow, insertMealTagRows] =
  rowWriters<New<"meal_tags", "id" | "name" | "color" | "sort_order">>("meal_tags");

export const [insertReminderRow, insertReminderRows] = rowWriters<
  New<"reminders", "id" | "label" | "hour" | "minute" | "enabled">
>("reminders", { columns: { enabled: flagOr(1), user_id: orNobody } });

export const [insertDailyTargetRow, insertDailyTargetRows] = rowWriters<
  New<"daily_targets", "id" | "date" | "kcal_target" | "protein_g" | "fat_g" | "carbs_g">
>("daily_targets", { columns: { user_id: orNobody } });

export const [insertBasketItemRow, insertBasketItemRows] = rowWriters<
  New<"basket_items", "id" | "basket_type" | "food_name" | "quantity" | "kcal">
>("basket_items", { columns: { ...FOOD_COLUMNS, active: flagOr(1), created_at: orNow } });

/** Left out, `fuel_tier` is made from the other fields; null counts as a tier that is not known. */
type NewEvent = WithFlags<
  New<"events", "id" | "name" | "date">,
  "is_race" | "long_event" | "dismissed_prompt" | "fuel_plan"
>;

export const [insertEventRow, insertEventRows] = rowWriters<NewEvent>("events", {
  columns: {
    source: or("manual"),
    kind: or("event"),
    is_race: flagOr(1),
    long_event: flagOr(0),
    dismissed_prompt: flagOr(0),
    fuel_plan: flagOr(0),
  },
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

export const [insertDeficitPhaseRow, insertDeficitPhaseRows] = rowWriters<
  New<"deficit_phases", "id" | "cut_id" | "kind" | "start_date">
>("deficit_phases", { columns: { user_id: orNobody } });

export const [insertDraftRow, insertDraftRows] = rowWriters<
  New<"drafts", "id" | "kind" | "payload">
>("drafts", {
  columns: { created_at: orNow },
});

export const [insertTrainingPlanRow, insertTrainingPlanRows] = rowWriters<
  New<"training_plans", "id" | "target_kind" | "level" | "start_date">
>("training_plans", {
  columns: {
    status: or("active"),
    current_week: or(0),
    sports_json: or(DEFAULT_PLAN_SPORTS_JSON),
  },
});

export const [insertTrainingPlanWeekRow, insertTrainingPlanWeekRows] = rowWriters<
  New<"training_plan_weeks", "id" | "plan_id" | "week_index" | "phase" | "week_start">
>("training_plan_weeks", { columns: { block_index: or(0) } });

export const [, insertEntriesArchiveRows] = rowWriters<
  New<"entries_archive", "date" | "kcal" | "fat" | "carbs" | "protein" | "entry_count">
>("entries_archive", { columns: { user_id: or(""), fiber: or(0) } });

export const [insertNoteRow] = rowWriters<New<"note", "body">>("note", {
  columns: { id: () => 1 },
});

/** With plain keys; left out, `pre_event_tier` is made from the flag beside it. */
type NewProfile = WithFlags<
  New<"profile", never>,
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
  return insertSealedProfileRow(db, await withEncryptedKeys(profile), options);
}

const [insertSealedProfileRow] = rowWriters<NewProfile>("profile", {
  columns: {
    id: () => 1,
    user_id: orNobody,
    recovery_mode_active: flagOr(0),
    pre_event_active: flagOr(0),
    pre_event_long_event: flagOr(0),
    cut_breaks_enabled: flagOr(1),
    protein_multiplier_is_custom: flagOr(0),
  },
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

import type { ReminderKind } from "./reminder";
import type { Per100Columns, TotalsColumns } from "./totals";

/**
 * The rows of the tables as they are stored: times as `nowIso` makes them, days as "YYYY-MM-DD",
 * flags as 0 or 1, JSON as text, keys encrypted.
 */

/** In the tables that are synced. A row is live while `deleted_at` is null. */
interface SyncedRow {
  /** Null until an account claims the row. */
  user_id: string | null;
  updated_at: string | null;
  deleted_at: string | null;
}

/** Whether the amounts of a food are meant per 100 g or per portion. */
export type MacroMode = "per100" | "portion";

export interface EntryRow extends SyncedRow, TotalsColumns {
  id: string;
  /** The library food whose values it was logged with: if that has others now, they were corrected since. */
  food_id: string | null;
  food_name: string;
  date: string;
  /** Grams. */
  quantity: number;
  minerals_json: string | null;
  vitamins_json: string | null;
  synced_at: string | null;
  macro_mode: MacroMode;
  entry_type: "food" | "activity";
  source: "manual" | "auto_buffer" | "intervals_icu";
  kcal_provided: number | null;
  tag_id: string | null;
  pieces: number | null;
  activity_json: string | null;
  dish_id: string | null;
  logged_at: string | null;
}

/** The food totals of a day whose entries were folded away. */
export interface EntriesArchiveRow {
  /** Empty without an account, never null: it is part of the key. */
  user_id: string;
  date: string;
  kcal: number;
  fat: number;
  carbs: number;
  protein: number;
  fiber: number;
  entry_count: number;
  updated_at: string | null;
  deleted_at: string | null;
}

export interface DailyTargetRow extends SyncedRow {
  /** "target-<date>" */
  id: string;
  date: string;
  kcal_target: number;
  protein_g: number;
  fat_g: number;
  carbs_g: number;
}

export interface ProfileTableRow extends SyncedRow {
  /** Always 1. */
  id: number;
  weight_kg: number | null;
  height_cm: number | null;
  age: number | null;
  sex: "male" | "female" | null;
  activity_level: string | null;
  synced_at: string | null;
  language: "en" | "pl" | null;
  rmr_override: number | null;
  deficit_kcal: number | null;
  auto_buffer_kcal: number | null;
  protein_override: number | null;
  fat_override: number | null;
  carbs_override: number | null;
  race_soft_threshold_kcal: number | null;
  race_hard_threshold_kcal: number | null;
  recovery_mode_active: number;
  recovery_days: number | null;
  recovery_start_date: string | null;
  recovery_end_date: string | null;
  recovery_last_reprompt_date: string | null;
  recovery_reason: "workout" | "illness" | null;
  pre_event_active: number;
  pre_event_date: string | null;
  pre_event_long_event: number;
  /** A fuel tier; older files may hold other text. */
  pre_event_tier: string | null;
  /** What the recovery and the fuel plan above were before each day on which they have changed. */
  past_modes: string | null;
  cut_planned_weeks: number | null;
  cut_breaks_enabled: number;
  cut_break_every_weeks: number | null;
  cut_break_days: number | null;
  training_background: string | null;
  protein_multiplier: number | null;
  protein_multiplier_is_custom: number;
  intervals_icu_api_key: string | null;
  intervals_icu_athlete_id: string | null;
  gemini_api_key: string | null;
}

export interface NoteRow extends SyncedRow {
  /** Always 1. */
  id: number;
  body: string | null;
  synced_at: string | null;
}

/** Never leaves the device and is deleted for good. */
export interface AiProviderRow {
  id: string;
  type: "gemini" | "openai" | "anthropic" | "custom";
  label: string;
  api_key: string;
  base_url: string | null;
  is_default: number;
  created_at: string;
}

export interface DishTableRow extends SyncedRow {
  id: string;
  name: string;
  created_at: string;
  default_tag_id: string | null;
}

export interface DishIngredientRow extends SyncedRow, Per100Columns {
  /** "<dishId>-ing-<n>" */
  id: string;
  dish_id: string;
  food_name: string;
  /** Grams. */
  weight: number;
  sort_order: number;
  macro_mode: MacroMode;
  pieces: number | null;
}

export interface FoodLibraryRow extends SyncedRow, Per100Columns {
  id: string;
  remote_id: string | null;
  name: string;
  source: "user" | "scan" | "community" | "seed";
  created_at: string;
  synced_at: string | null;
  barcode: string | null;
  /** Grams. */
  serving_weight: number | null;
}

export interface WeightEntryRow extends SyncedRow {
  id: string;
  date: string;
  weight_kg: number;
  muscle_pct: number | null;
  fat_pct: number | null;
  visceral_fat_pct: number | null;
  created_at: string;
}

export interface MealTagRow extends SyncedRow {
  id: string;
  name: string;
  /** Key of a tag colour. */
  color: string;
  sort_order: number;
}

/** Deleted for good. */
export interface BasketItemRow extends TotalsColumns {
  id: string;
  /** Only older files hold "dish" items; they are deleted when the file is opened. */
  basket_type: "dish" | "simulation";
  source_entry_id: string | null;
  food_name: string;
  /** Grams. */
  quantity: number;
  tag_id: string | null;
  created_at: string;
  pieces: number | null;
  macro_mode: MacroMode;
  active: number;
  basket_name: string | null;
  dish_id: string | null;
  dish_fraction: number | null;
}

export interface EventTableRow extends SyncedRow {
  id: string;
  source: "manual" | "intervals";
  intervals_id: string | null;
  name: string;
  date: string;
  priority: "A" | "B" | "C" | null;
  sport: string | null;
  distance_m: number | null;
  is_race: number;
  /** 1 when `fuel_tier` is "long" or "ultra". */
  long_event: number;
  dismissed_prompt: number;
  kind: "event" | "session";
  event_json: string | null;
  /** A fuel tier; older files may hold other text. */
  fuel_tier: string | null;
  expected_min: number | null;
  fuel_plan: number;
}

export interface DeficitPhaseRow extends SyncedRow {
  id: string;
  /** Shared by all phases of one cut. */
  cut_id: string;
  kind: "deficit" | "maintenance";
  /** Null for a deficit phase. */
  reason: "diet_break" | "recovery" | "illness" | "pre_event" | null;
  start_date: string;
  /** The first day after the phase; null while it is open. */
  end_date: string | null;
  /** The daily deficit; null for a maintenance phase. */
  kcal: number | null;
}

export interface ReminderRow extends SyncedRow {
  id: string;
  label: string;
  hour: number;
  minute: number;
  enabled: number;
  condition_tag_id: string | null;
  /** Numbers 1 to 7, rising, with commas between them; null for every day. */
  weekdays: string | null;
  date: string | null;
  end_hour: number | null;
  interval_hours: number | null;
  /** Null for the user's own reminders. */
  kind: ReminderKind | null;
}

export interface FormDraftRow extends SyncedRow {
  id: string;
  kind: "dish" | "entry" | "log-dish";
  /** The record being edited; null for a form that makes a new one. */
  target_id: string | null;
  /** JSON text. */
  payload: string;
  created_at: string;
}

export interface TrainingPlanRow extends SyncedRow {
  id: string;
  target_kind: "event" | "text";
  target_event_id: string | null;
  target_text: string | null;
  level: string;
  hours_per_week: number | null;
  start_date: string;
  event_date: string | null;
  /** Null for a plan without an end. */
  total_weeks: number | null;
  status: "active" | "ended";
  current_week: number;
  ended_at: string | null;
  attachments_json: string | null;
  reminder_id: string | null;
  sports_json: string;
  availability_note: string | null;
}

export interface TrainingPlanWeekRow extends SyncedRow {
  id: string;
  plan_id: string;
  week_index: number;
  block_index: number;
  phase: "build" | "easy" | "taper" | "event" | "recovery";
  week_start: string;
  summary_json: string | null;
  note: string | null;
  sessions_json: string | null;
  generated_at: string | null;
}

export interface TableRows {
  entries: EntryRow;
  entries_archive: EntriesArchiveRow;
  daily_targets: DailyTargetRow;
  profile: ProfileTableRow;
  note: NoteRow;
  ai_providers: AiProviderRow;
  dishes: DishTableRow;
  dish_ingredients: DishIngredientRow;
  food_library: FoodLibraryRow;
  weight_entries: WeightEntryRow;
  meal_tags: MealTagRow;
  basket_items: BasketItemRow;
  events: EventTableRow;
  deficit_phases: DeficitPhaseRow;
  reminders: ReminderRow;
  drafts: FormDraftRow;
  training_plans: TrainingPlanRow;
  training_plan_weeks: TrainingPlanWeekRow;
}

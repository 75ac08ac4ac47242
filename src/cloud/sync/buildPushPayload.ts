import {
  type ChangedRows,
  getChangedRows,
  SYNCED_TABLES,
  type SyncedTable,
} from "@/db/sync/changedRows";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import type { Database } from "@/platform/database/database.types";
import { mapEventRow } from "@/records/eventRecord";
import { isBlankProfile, withProfileBooleans } from "@/records/profile";
import { NO_KEYS } from "@/records/profileKeys";
import type { TableRows } from "@/records/rows.types";
import { nowIso } from "@/values/dates";
import { mapWithPauses } from "@/values/mapWithPauses";
import { applyOffset } from "./clockOffset";
import type { PushSection, SyncPushRow } from "./syncProtocol.types";

/** The id of the row that holds the whole basket. */
export const BASKET_ID = "basket_simulation";

/** Longer rows are not sent. */
export const DRAFT_PUSH_MAX_PAYLOAD = 32_000;
const TRAINING_PLAN_PUSH_MAX_PAYLOAD = 8_000;
const TRAINING_PLAN_WEEK_PUSH_MAX_PAYLOAD = 32_000;

interface PushOptions {
  accountId: string;
  /** The server's time of the last complete sync; without it everything is sent. */
  since: string | null;
  clockOffsetMs: number;
  /** On the device's clock: what was changed from then on has not been sent. */
  sentUntil: string | null;
  /** Whether the phone has never been in step with the account. */
  isNew: boolean;
}

/** What was changed here since the last sync, deletions too. */
export async function buildPushPayload(db: Database, options: PushOptions): Promise<PushSection> {
  const changedFrom = findChangedFrom(options);
  const basketTime = useSimulationBasketStore.getState().lastModifiedAt;
  const changed = await getChangedRows(db, options.accountId, changedFrom);

  const rows: Partial<Record<SyncedTable, SyncPushRow[]>> = {};
  for (const table of SYNCED_TABLES) {
    rows[table] = await toPushRows(changed, table, options.clockOffsetMs);
  }
  // Nothing about the user yet: it would blank the one that other phones have filled.
  const isProfileSent = !(options.isNew && changed.profile.every(isBlankProfile));
  const isBasketSent = basketTime !== null && (changedFrom === null || basketTime >= changedFrom);
  return {
    ...EMPTY_PUSH,
    ...rows,
    profile: (isProfileSent && rows.profile?.[0]) || null,
    note: rows.note?.[0] ?? null,
    basket_items: isBasketSent
      ? [
          {
            local_id: BASKET_ID,
            payload: JSON.stringify(changed.basket_items),
            updated_at: applyOffset(basketTime, options.clockOffsetMs),
            deleted_at: null,
          },
        ]
      : [],
  };
}

/** The service expects all of these keys. */
export const EMPTY_PUSH: PushSection = {
  profile: null,
  note: null,
  entries: [],
  entries_archive: [],
  dishes: [],
  dish_ingredients: [],
  food_library: [],
  weight_entries: [],
  events: [],
  daily_targets: [],
  basket_items: [],
  meal_tags: [],
  reminders: [],
  deficit_phases: [],
  drafts: [],
  training_plans: [],
  training_plan_weeks: [],
};

/** A call with many more would be too large for the service, and hold up the app while it is written. */
const ENTRIES_PER_CALL = 2000;

/** One part for each call. The log alone grows that long; all the rest goes with its first entries. */
export function splitPush(push: PushSection): PushSection[] {
  const parts = [{ ...push, entries: push.entries.slice(0, ENTRIES_PER_CALL) }];
  for (let start = ENTRIES_PER_CALL; start < push.entries.length; start += ENTRIES_PER_CALL) {
    const entries = push.entries.slice(start, start + ENTRIES_PER_CALL);
    parts.push({ ...EMPTY_PUSH, entries });
  }
  return parts;
}

/** Whatever is later than the last sync, and whatever was written while that one ran. */
function findChangedFrom({ since, clockOffsetMs, sentUntil }: PushOptions): string | null {
  if (since === null) return null;
  const afterSync = applyOffset(since, 1 - clockOffsetMs);
  return sentUntil !== null && sentUntil < afterSync ? sentUntil : afterSync;
}

interface Form<Row> {
  /** What the row tells beside its payload: the name there and the column, if there is one. */
  columns: Record<string, keyof Row | null>;
  getId?: (row: Row) => string;
  toPayload?: (row: Row) => object;
  maxLength?: number;
}

const forms: { [Table in SyncedTable]: Form<TableRows[Table]> } = {
  profile: {
    getId: () => "profile",
    columns: {
      sex: "sex",
      activity_level: "activity_level",
      training_frequency: "training_background",
      weight_kg: "weight_kg",
      height_cm: "height_cm",
      birth_year: null,
      language: "language",
      macro_mode: null,
      intervals_icu_athlete_id: "intervals_icu_athlete_id",
    },
    // The keys stay on the phone.
    toPayload: (row) => ({
      ...withProfileBooleans(row),
      ...NO_KEYS,
    }),
  },
  note: { getId: () => "note", columns: {} },
  entries: { columns: { type: "entry_type", date: "date" } },
  entries_archive: { getId: ({ date }) => date, columns: { date: "date" } },
  dishes: { columns: { name: "name" } },
  dish_ingredients: { columns: { dish_local_id: "dish_id" } },
  food_library: { columns: { name: "name" } },
  weight_entries: { columns: { date: "date", weight_kg: "weight_kg" } },
  events: {
    columns: { date: "date", source: "source", kind: "kind" },
    toPayload: (row) => (row.deleted_at ? row : mapEventRow(row)),
  },
  daily_targets: { columns: { date: "date" } },
  meal_tags: { columns: { name: "name", color: "color", sort_order: "sort_order" } },
  reminders: {
    columns: {
      label: "label",
      hour: "hour",
      minute: "minute",
      enabled: "enabled",
      weekdays: "weekdays",
      date: "date",
      end_hour: "end_hour",
      interval_hours: "interval_hours",
      kind: "kind",
    },
  },
  deficit_phases: { columns: { start_date: "start_date" } },
  drafts: {
    columns: { kind: "kind", target_id: "target_id" },
    toPayload: (row) => (row.deleted_at ? { ...row, payload: "" } : row),
    maxLength: DRAFT_PUSH_MAX_PAYLOAD,
  },
  training_plans: {
    columns: { status: "status", start_date: "start_date" },
    toPayload: (row) =>
      row.deleted_at ? { ...row, attachments_json: null, availability_note: null } : row,
    maxLength: TRAINING_PLAN_PUSH_MAX_PAYLOAD,
  },
  training_plan_weeks: {
    columns: { plan_local_id: "plan_id", week_index: "week_index" },
    toPayload: (row) =>
      row.deleted_at ? { ...row, summary_json: null, note: null, sessions_json: null } : row,
    maxLength: TRAINING_PLAN_WEEK_PUSH_MAX_PAYLOAD,
  },
};

async function toPushRows<Table extends SyncedTable>(
  changed: ChangedRows,
  table: Table,
  clockOffsetMs: number,
): Promise<SyncPushRow[]> {
  const {
    columns,
    getId = (row) => String((row as { id: string }).id),
    toPayload = (row) => row,
    maxLength = Infinity,
  }: Form<TableRows[Table]> = forms[table];
  const beside = Object.entries(columns);
  const rows = await mapWithPauses(changed[table], (row) => ({
    local_id: getId(row),
    payload: JSON.stringify(toPayload(row)),
    updated_at: applyOffset(row.updated_at ?? nowIso(), clockOffsetMs),
    deleted_at: row.deleted_at,
    ...Object.fromEntries(beside.map(([name, column]) => [name, column && row[column]])),
  }));
  return rows.filter(({ payload }) => payload.length <= maxLength);
}

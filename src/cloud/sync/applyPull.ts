import { checkRows } from "@/db/allData/checkRows";
import type { TableName } from "@/db/schema";
import { SYNCED_TABLES, type SyncedTable } from "@/db/sync/changedRows";
import { type ReceivedRows, type Reception, receiveRows } from "@/db/sync/receiveRows";
import { isRefused } from "@/db/sync/writeRows";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { cancelReminder, scheduleReminder } from "@/notifications/schedule/scheduleReminder";
import { useReminderStore } from "@/notifications/schedule/useReminderStore";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { INTERNAL_CUT_NUDGE_ID } from "@/records/reminder";
import type { BasketItemRow } from "@/records/rows.types";
import { isTextOrNull } from "@/values/fields";
import { mapWithPauses } from "@/values/mapWithPauses";
import { isObject } from "@/values/parseObject";
import { BASKET_ID } from "./buildPushPayload";
import { applyOffset } from "./clockOffset";
import type { PushKey } from "./syncProtocol.types";

export interface PullOptions {
  accountId: string;
  clockOffsetMs: number;
  /** Whether the phone has never been in step with the account. */
  isNew: boolean;
}

/** Takes over what other phones have changed. A reply that can't be read changes nothing. */
export async function applyPull(
  db: Database,
  pull: unknown,
  { accountId, clockOffsetMs, isNew }: PullOptions,
): Promise<void> {
  if (!isObject(pull)) throw new TypeError("The reply holds no records");
  const read: Partial<Record<SyncedTable, unknown[]>> = {};
  for (const table of SYNCED_TABLES) {
    const envelopes = await openEnvelopes(pull, table, clockOffsetMs);
    const rows = await mapWithPauses(envelopes, (envelope) => toRow(table, envelope, accountId));
    read[table] = rows.filter((row) => row !== null);
  }
  const rows = read as ReceivedRows;
  const baskets = await readBaskets(pull, clockOffsetMs);

  const reception = await receiveRows(db, rows, { accountId, isNew });
  await showBasket(db, baskets, rows);
  await followReminders(db, rows.reminders, reception);
}

/** What every reply holds, even if it is an empty list. */
const REQUIRED: readonly PushKey[] = [
  "basket_items",
  "meal_tags",
  "entries",
  "dishes",
  "dish_ingredients",
  "food_library",
  "weight_entries",
  "events",
  "daily_targets",
];

interface Envelope {
  localId: unknown;
  payload: unknown;
  /** On this phone's clock. */
  updatedAt: string;
  deletedAt: string | null;
}

function openEnvelopes(
  pull: Record<string, unknown>,
  key: PushKey,
  clockOffsetMs: number,
): Promise<Envelope[]> {
  const held = pull[key] ?? (REQUIRED.includes(key) ? undefined : []);
  const rows = key === "profile" || key === "note" ? [held].flat() : held;
  if (!Array.isArray(rows)) throw new TypeError(`The reply lacks ${key}`);
  return mapWithPauses(rows, (row) => {
    const { local_id, payload, updated_at, deleted_at = null } = isObject(row) ? row : {};
    if (
      typeof payload !== "string" ||
      typeof updated_at !== "string" ||
      !isTextOrNull(deleted_at)
    ) {
      throw new TypeError(`The reply has a damaged row of ${key}`);
    }
    return {
      localId: local_id,
      payload: JSON.parse(payload),
      updatedAt: applyOffset(updated_at, -clockOffsetMs),
      deletedAt: deleted_at,
    };
  });
}

/** Null for a row that the table can't hold. Of a deleted one only the id and the times are used. */
function toRow(
  table: SyncedTable,
  { payload, updatedAt, deletedAt }: Envelope,
  accountId: string,
): object | null {
  const values: Record<string, unknown> = isObject(payload) ? payload : {};
  if (!isSound(table, [deletedAt === null ? values : { id: values.id }])) return null;
  return { ...values, user_id: accountId, updated_at: updatedAt, deleted_at: deletedAt };
}

/** What no table could hold is left out: to refuse it would keep all the rest away for ever. */
function isSound(table: TableName, rows: unknown): boolean {
  try {
    checkRows(table, rows);
    return true;
  } catch (error) {
    logFailure("Reading a synced record")(error);
    return false;
  }
}

interface Basket {
  items: BasketItemRow[];
  time: string;
}

async function readBaskets(
  pull: Record<string, unknown>,
  clockOffsetMs: number,
): Promise<Basket[]> {
  const envelopes = await openEnvelopes(pull, "basket_items", clockOffsetMs);
  return envelopes
    .filter(({ localId, payload }) => localId === BASKET_ID && isSound("basket_items", payload))
    .map(({ payload, updatedAt }) => ({
      items: (payload as BasketItemRow[]).map((item) => ({ ...item, basket_type: "simulation" })),
      time: updatedAt,
    }));
}

async function showBasket(db: Database, baskets: readonly Basket[], rows: ReceivedRows) {
  const store = useSimulationBasketStore.getState();
  for (const { items, time } of baskets) {
    await store.receive(db, items, time).catch((error) => {
      if (!isRefused(error)) throw error;
      logFailure("Storing a synced basket")(error);
    });
  }
  // Its items show the dishes that they stand for.
  if (rows.dishes.length + rows.dish_ingredients.length > 0) await store.hydrate(db);
}

async function followReminders(
  db: Database,
  rows: ReceivedRows["reminders"],
  { knownReminderIds, endedReminderIds }: Reception,
) {
  if (rows.length === 0 && endedReminderIds.length === 0) return;
  const store = useReminderStore;
  await store.getState().hydrate(db);
  const gone = rows.filter(({ id, deleted_at }) => deleted_at && id !== INTERNAL_CUT_NUDGE_ID);
  const silenced = [...gone.map(({ id }) => id), ...endedReminderIds];
  await Promise.all(
    silenced.map((id) => cancelReminder(id).catch(logFailure("Cancelling a reminder"))),
  );
  const changedIds = new Set(rows.map(({ id }) => id));
  for (const reminder of store.getState().reminders) {
    if (!reminder.enabled || !changedIds.has(reminder.id) || !knownReminderIds.has(reminder.id)) {
      continue;
    }
    // Nobody waits: the user may have to be asked for a permission first.
    scheduleReminder(reminder).catch(logFailure("Scheduling a reminder"));
  }
}

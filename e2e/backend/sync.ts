const TABLES = [
  "profile",
  "note",
  "entries",
  "entries_archive",
  "dishes",
  "dish_ingredients",
  "food_library",
  "weight_entries",
  "events",
  "daily_targets",
  "basket_items",
  "meal_tags",
  "reminders",
  "deficit_phases",
  "drafts",
  "training_plans",
  "training_plan_weeks",
] as const;

type Table = (typeof TABLES)[number];

const HOLDS_ONE_ROW = new Set<Table>(["profile", "note"]);

interface PushedRow {
  local_id: string;
  payload: string;
  updated_at: string;
  deleted_at: string | null;
}

interface StoredRow {
  row: PushedRow;
  /** The time of the call that stored it. */
  storedAt: string;
}

/** What one account keeps in the cloud. */
export interface Cloud {
  tables: Record<Table, Map<string, StoredRow>>;
  lastCallMs: number;
}

export function emptyCloud(): Cloud {
  const tables = Object.fromEntries(TABLES.map((table) => [table, new Map()]));
  return { tables: tables as Cloud["tables"], lastCallMs: 0 };
}

export interface SyncRequest {
  since?: string | null;
  push?: Partial<Record<Table, PushedRow[] | PushedRow | null>>;
  probe?: boolean;
}

/**
 * The function that brings phones in step: keeps the newest of each row, and answers with what other
 * calls have stored since the phone's last one. A probe only asks whether there is any.
 */
export function answerSync(
  cloud: Cloud,
  { since = null, push = {}, probe }: SyncRequest,
  now = Date.now(),
): object {
  if (probe) {
    return { probe, changed: TABLES.some((table) => storedSince(cloud, table, since).length > 0) };
  }

  const unknown = Object.keys(push).find((table) => !(table in cloud.tables));
  if (unknown) throw new Error(`The cloud has no table "${unknown}"`);

  // Two calls at one time would hide the rows of the second one from whoever made the first.
  cloud.lastCallMs = Math.max(now, cloud.lastCallMs + 1);
  const serverTime = new Date(cloud.lastCallMs).toISOString();
  const pushed = Object.fromEntries(
    TABLES.map((table) => [table, store(cloud, table, [push[table] ?? []].flat(), serverTime)]),
  );
  const pull = Object.fromEntries(
    TABLES.map((table) => {
      const rows = storedSince(cloud, table, since)
        .filter(({ storedAt }) => storedAt !== serverTime)
        .map(({ row }) => row);
      return [table, HOLDS_ONE_ROW.has(table) ? (rows[0] ?? null) : rows];
    }),
  );
  return { pull, serverTime, pushed };
}

/** Gives the number of rows that were new, or newer than the stored ones. */
function store(cloud: Cloud, table: Table, rows: PushedRow[], storedAt: string): number {
  const stored = cloud.tables[table];
  const newer = rows.filter((row) => {
    const known = stored.get(row.local_id);
    return !known || row.updated_at > known.row.updated_at;
  });
  for (const row of newer) stored.set(row.local_id, { row, storedAt });
  return newer.length;
}

function storedSince(cloud: Cloud, table: Table, since: string | null): StoredRow[] {
  return [...cloud.tables[table].values()].filter(({ storedAt }) => storedAt > (since ?? ""));
}

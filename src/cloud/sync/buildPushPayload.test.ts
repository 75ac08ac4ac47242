import { ensureInternalReminders } from "@/db/tables/reminders";
import { addEntry } from "@/db/testing/addEntry";
import { fillTables } from "@/db/testing/fillTables";
import { migrateDbIfNeeded } from "@/db/upgrade/migrateDbIfNeeded";
import type { Database } from "@/platform/database/database.types";
import { openTestDatabase } from "@/platform/database/openTestDatabase";
import { buildPushPayload, DRAFT_PUSH_MAX_PAYLOAD, EMPTY_PUSH } from "./buildPushPayload";
import type { SyncPushRow } from "./syncProtocol.types";

let db: Database;
beforeEach(async () => {
  db = openTestDatabase();
  await migrateDbIfNeeded(db);
});

const build = (options: Partial<Parameters<typeof buildPushPayload>[1]> = {}) =>
  buildPushPayload(db, {
    accountId: "account",
    since: null,
    clockOffsetMs: 0,
    sentUntil: null,
    isNew: false,
    ...options,
  });
const idsOf = (rows: SyncPushRow[]) => rows.map(({ local_id }) => local_id);

test("everything is sent, but for keys and what every phone has", async () => {
  await fillTables(db);
  await ensureInternalReminders(db);
  await db.exec(`
    INSERT INTO food_library (id, name, kcal_per_100, source, created_at)
      VALUES ('seed:fig', 'Fig', 74, 'seed', '');
    INSERT INTO entries_archive (user_id, date) VALUES
      ('account', '2024-03-05'), ('account', '2024-03-04'), ('other', '2024-03-03');
  `);
  const { basket_items, profile, ...push } = await build();
  const empty = Object.entries(push).filter(([, rows]) => !rows || Object.keys(rows).length === 0);
  expect(empty).toEqual([]);
  expect(idsOf(push.reminders)).toEqual(["reminder"]);
  expect(idsOf(push.food_library)).toEqual(["seed:rice"]);
  expect(idsOf(push.entries_archive).sort()).toEqual(["2024-03-04", "2024-03-05"]);
  expect(profile).toMatchObject({ local_id: "profile", weight_kg: 70, birth_year: null });
  expect(JSON.parse(profile?.payload ?? "")).toMatchObject({
    cut_breaks_enabled: false,
    intervals_icu_api_key: null,
    intervals_icu_athlete_id: "i7",
  });
});

test("times are those of the server, and only later changes are sent", async () => {
  const since = "2026-03-05T10:00:00.500Z";
  const times = ["09:59:59.999", "10:00:00.000", "10:00:00.001"];
  for (const time of times) await addEntry(db, { id: time, updated_at: `2026-03-05T${time}Z` });
  const deleted_at = "2026-03-05T10:00:00.001Z";
  await db.run("UPDATE entries SET deleted_at = ?", [deleted_at]);
  const { entries, ...rest } = await build({ since, clockOffsetMs: 500 });
  expect(entries).toMatchObject([
    { local_id: "10:00:00.001", updated_at: "2026-03-05T10:00:00.501Z", deleted_at, type: "food" },
  ]);
  expect({ ...rest, entries: [] }).toEqual(EMPTY_PUSH);

  const sentUntil = "2026-03-05T10:00:00.000Z";
  const more = await build({ since, clockOffsetMs: 500, sentUntil });
  expect(idsOf(more.entries)).toEqual(["10:00:00.000", "10:00:00.001"]);
});

test("a draft that is too long stays here, but not its deletion", async () => {
  const addDraft = (id: string, length: number) =>
    db.run("INSERT INTO drafts (id, kind, payload, created_at) VALUES (?, 'dish', ?, '')", [
      id,
      "x".repeat(length),
    ]);
  await addDraft("a", 0);
  const [{ payload = "" } = {}] = (await build()).drafts;
  const room = DRAFT_PUSH_MAX_PAYLOAD - payload.length;
  await addDraft("b", room);
  await addDraft("c", room + 1);
  expect(idsOf((await build()).drafts)).toEqual(["a", "b"]);
  await db.exec("UPDATE drafts SET deleted_at = 'then'");
  expect(idsOf((await build()).drafts)).toEqual(["a", "b", "c"]);
});

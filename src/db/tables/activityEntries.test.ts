import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import { addEntry } from "../testing/addEntry";
import {
  getActivitiesRange,
  insertActivity,
  listActivityEnergyHistory,
  listLocalActivityCarbs,
  updateActivity,
  upsertSessionDoneEntry,
} from "./activityEntries";
import { deleteEntry, getEntryById } from "./entries";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  jest.useFakeTimers({ now: new Date("2024-03-05T08:00:00Z") });
});

const later = "2024-03-06T08:00:00.000Z";

describe("an activity that is imported again", () => {
  const ride = { id: "ride", food_name: "Ride", date: "2024-03-05", carbs_g: 100 };
  const importRide = (kcal: number, activity_json: string | null) =>
    insertActivity(db, { ...ride, kcal, source: "intervals_icu", activity_json });
  const rename = () => updateActivity(db, "ride", { food_name: "To work", kcal: 450, carbs_g: 90 });

  test.each([
    ["without metrics", null, null, rename, 0, { food_name: "To work", kcal: 450 }],
    ["with the same metrics", "{}", "{}", rename, 0, { food_name: "To work", kcal: 450 }],
    ["with its first metrics", null, "{}", rename, 1, { food_name: "To work", kcal: 450 }],
    [
      "after it was deleted",
      "{}",
      "{}",
      () => deleteEntry(db, "ride"),
      1,
      { food_name: "Ride", kcal: 500.1, deleted_at: null },
    ],
  ])("%s", async (_, first, second, change, changes, expected) => {
    await importRide(400, first);
    await change();
    jest.setSystemTime(new Date(later));
    expect(await importRide(500.06, second)).toMatchObject({ changes });

    const entry = await getEntryById(db, "ride");
    expect(entry).toMatchObject({ ...expected, activity_json: second, source: "intervals_icu" });
    expect(entry?.updated_at === later).toBe(changes === 1);
  });
});

test.each([
  ["unchanged", false, 0, { kcal: 300.04 }],
  ["moved", false, 1, { date: "2024-03-06" }],
  ["renamed", false, 1, { food_name: "Long run" }],
  ["deleted", true, 1, {}],
])("the entry of a session that was done and is %s", async (_, isDeleted, changes, change) => {
  const run = { food_name: "Run", date: "2024-03-05", kcal: 300, carbs_g: 75, user_id: null };
  await upsertSessionDoneEntry(db, { ...run, id: "done" });
  if (isDeleted) await deleteEntry(db, "done");
  jest.setSystemTime(new Date(later));
  const changed = { ...run, ...change };
  expect(await upsertSessionDoneEntry(db, { ...changed, id: "done" })).toMatchObject({ changes });

  const entry = await getEntryById(db, "done");
  expect(entry).toMatchObject({ ...changed, kcal: 300, deleted_at: null });
  expect(entry?.updated_at === later).toBe(changes === 1);
});

test("the activities of a range come by their day", async () => {
  const ride = { entry_type: "activity", food_name: "Ride", kcal: 400 } as const;
  for (const day of ["06", "05", "04", "07"])
    await addEntry(db, { ...ride, date: `2024-03-${day}` });
  await addEntry(db, { ...ride, deleted_at: later });
  await addEntry(db);
  expect(await getActivitiesRange(db, "2024-03-05", "2024-03-06")).toEqual([
    { date: "2024-03-05", name: "Ride", kcal: 400 },
    { date: "2024-03-06", name: "Ride", kcal: 400 },
  ]);
});

test("past activities tell how much energy they took", async () => {
  const activity = { entry_type: "activity", kcal: 400, carbs_g: 100 } as const;
  const activity_json = '{"sport":"ride","movingTimeS":3600}';
  await addEntry(db, { ...activity, id: "late", date: "2024-03-06", activity_json, carbs_g: 60 });
  await addEntry(db, { ...activity, id: "early", activity_json });
  await addEntry(db, { ...activity, id: "resting", activity_json: '{"sport":"ride"}' });
  await addEntry(db, { ...activity, id: "nothing", activity_json, kcal: 0 });
  await addEntry(db, { ...activity, id: "deleted", activity_json, deleted_at: later });
  await addEntry(db, { ...activity, id: "older", activity_json, date: "2024-03-04" });

  const ride = { sport: "ride", movingTimeS: 3600, intensityPct: undefined, kcal: 400 };
  expect(await listActivityEnergyHistory(db, "2024-03-05")).toEqual([
    { ...ride, carbsG: 100, carbsAssumed: true },
    { ...ride, carbsG: 60, carbsAssumed: false },
  ]);
  expect(await listLocalActivityCarbs(db, "2024-03-05")).toEqual(
    new Map([
      ["late", { kcal: 400, carbsG: 60, deleted: false }],
      ["early", { kcal: 400, carbsG: 100, deleted: false }],
      ["resting", { kcal: 400, carbsG: 100, deleted: false }],
      ["deleted", { kcal: 400, carbsG: 100, deleted: true }],
    ]),
  );
});

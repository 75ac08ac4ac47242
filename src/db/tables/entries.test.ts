import { insertFoodLibraryRow } from "@/db/rows/insertRows";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import { addEntry } from "../testing/addEntry";
import {
  deleteAllFoodHistory,
  deleteAutoMealEntry,
  deleteEntry,
  deleteEntryIfLive,
  getAutoMealEntry,
  getDayEntries,
  getDeletedEntries,
  getEntriesByTagInRange,
  getEntryById,
  getFoodHistory,
  incrementEntryPieces,
  insertEntry,
  setEntryInsertedListener,
  updateEntry,
  upsertAutoMealEntry,
} from "./entries";

const day = "2024-03-05";
const now = "2024-03-06T08:00:00.000Z";
const earlier = "2024-03-05T08:00:00.000Z";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  jest.useFakeTimers({ now: new Date(now) });
});

const ids = (rows: readonly { id: string }[]) => rows.map((row) => row.id);

const rice = { id: "rice", food_name: "Rice", date: day, quantity: 33.333, tag_id: "lunch" };
const riceMacros = { kcal: 43.26, protein_g: 1, fat_g: 0, carbs_g: 9, fiber_g: 0.04 };

test("a logged food is stored with the time", async () => {
  await insertEntry(db, { ...rice, ...riceMacros, pieces: null });
  const tea = { id: "tea", food_name: "Tea", date: day, quantity: 250 };
  const logTea = () => insertEntry(db, { ...tea, kcal: 2, protein_g: 0, fat_g: 0, carbs_g: 0 });
  await logTea();
  expect(await getEntryById(db, "rice")).toMatchObject({
    ...rice,
    ...riceMacros,
    kcal: 43.3,
    fiber_g: 0,
    pieces: null,
    logged_at: now,
    updated_at: now,
  });
  expect(await getEntryById(db, "tea")).toMatchObject({ ...tea, tag_id: null, pieces: 1 });
  await expect(logTea()).rejects.toThrow(/UNIQUE/);
});

test("a logged food is linked to the library food that has its values, also under another name", async () => {
  for (const [id, kcal_per_100] of Object.entries({ brown: 110, white: 130 })) {
    const food = { id, name: "Rice", kcal_per_100, created_at: id };
    await insertFoodLibraryRow(db, { ...food, source: "user" });
  }
  const log = async (id: string, kcal: number, quantity = rice.quantity) => {
    const macros = { protein_g: 0, fat_g: 0, carbs_g: 0 };
    await insertEntry(db, { ...rice, ...macros, id, kcal, quantity });
    return (await getEntryById(db, id))?.food_id;
  };
  expect(await log("first", 43.3)).toBe("white");
  expect(await log("a grain", 0.26, 0.2)).toBe("white");
  await db.exec("UPDATE food_library SET name = 'Basmati' WHERE id = 'white'");
  expect(await log("second", 43.3)).toBe("white");
  expect(await log("on purpose", 50)).toBeNull();
});

test("the listener hears of tagged foods that are saved, and holds up nobody", async () => {
  const warn = jest.spyOn(console, "warn").mockImplementation();
  const heard: unknown[] = [];
  setEntryInsertedListener(async (handle, tagId) => {
    heard.push(tagId);
    heard.push(await getEntryById(handle, "rice"));
    throw new Error("no reminders");
  });
  await db.transaction(async (tx) => {
    await insertEntry(tx, { ...rice, ...riceMacros });
    await insertEntry(tx, { ...rice, ...riceMacros, id: "untagged", tag_id: null });
    await expect(insertEntry(tx, { ...rice, ...riceMacros })).rejects.toThrow(/UNIQUE/);
    expect(heard).toEqual([]);
  });
  const undone = db.transaction(async (tx) => {
    await insertEntry(tx, { ...rice, ...riceMacros, id: "undone" });
    throw new Error("stop");
  });
  await expect(undone).rejects.toThrow("stop");
  setEntryInsertedListener(null);

  expect(heard).toEqual(["lunch", expect.objectContaining({ id: "rice" })]);
  expect(warn).toHaveBeenCalledTimes(1);
  warn.mockRestore();
});

test("an edited food stays on its day unless it is moved, and a deleted one is not edited", async () => {
  await addEntry(db, { id: "rice", logged_at: earlier, dish_id: "bowl" });
  const edit = {
    ...riceMacros,
    food_name: "Brown rice",
    quantity: 50,
    tag_id: "lunch",
    pieces: 2,
    macro_mode: "portion",
  } as const;
  expect(await updateEntry(db, "rice", edit)).toMatchObject({ changes: 1 });
  const edited = { ...edit, kcal: 43.3, fiber_g: 0, logged_at: earlier, dish_id: "bowl" };
  expect(await getEntryById(db, "rice")).toMatchObject({ ...edited, date: day, updated_at: now });

  const move = () => updateEntry(db, "rice", { ...edit, date: "2024-03-04" });
  await move();
  expect(await getEntryById(db, "rice")).toMatchObject({ date: "2024-03-04" });
  await deleteEntry(db, "rice");
  expect(await move()).toMatchObject({ changes: 0 });
});

test.each([
  [null, { pieces: 2, quantity: 200, kcal: 260 }],
  [0, { pieces: 2, quantity: 200, kcal: 260 }],
  [3, { pieces: 4, quantity: 400 / 3, kcal: 173.3 }],
])("one piece more than %s", async (pieces, expected) => {
  await addEntry(db, { id: "rice", pieces });
  await incrementEntryPieces(db, "rice");
  expect(await getEntryById(db, "rice")).toMatchObject({ ...expected, updated_at: now });
});

test("the auto meal comes back as a new entry at the end of its day", async () => {
  const snacks = { date: day, food_name: "Snacks", protein_g: 0, fat_g: 0, carbs_g: 40 };
  await upsertAutoMealEntry(db, { ...snacks, kcal: 200 });
  await addEntry(db, { id: "rice" });
  await db.run("UPDATE entries SET tag_id = 'lunch', pieces = 2 WHERE source = 'auto_buffer'");
  await deleteAutoMealEntry(db, day);
  expect(await getAutoMealEntry(db, day)).toBeNull();

  await upsertAutoMealEntry(db, { ...snacks, kcal: 150 });
  expect(ids(await getDayEntries(db, day))).toEqual(["rice", `auto-meal-${day}`]);
  expect(await getAutoMealEntry(db, day)).toMatchObject({ kcal: 150, tag_id: null, pieces: null });
});

test("food from another phone takes its place in the day", async () => {
  await addEntry(db, { id: "lunch", logged_at: "2024-03-05T12:00:00.000Z" });
  await addEntry(db, { id: "breakfast", logged_at: "2024-03-05T08:00:00.000Z" });
  expect(ids(await getDayEntries(db, "2024-03-05"))).toEqual(["breakfast", "lunch"]);
});

test("lists hold live food of their tag and days", async () => {
  await addEntry(db, { id: "first" });
  await addEntry(db, { id: "lunch", tag_id: "lunch" });
  await addEntry(db, { id: "second" });
  await addEntry(db, { id: "run", entry_type: "activity" });
  await addEntry(db, { id: "deleted", deleted_at: earlier });
  await addEntry(db, { id: "next day", date: "2024-03-06" });
  await addEntry(db, { id: "too late", date: "2024-03-07" });

  const inRange = async (tagId: string | null) =>
    ids(await getEntriesByTagInRange(db, day, "2024-03-06", tagId));
  expect(await inRange(null)).toEqual(["next day", "first", "second"]);
  expect(await inRange("lunch")).toEqual(["lunch"]);
  expect(ids(await getFoodHistory(db))).toEqual([
    "too late",
    "next day",
    "second",
    "lunch",
    "first",
  ]);
});

test("deleting again renews the time only where it is meant to", async () => {
  await addEntry(db, { id: "rice", deleted_at: earlier, updated_at: earlier });
  expect(await deleteEntryIfLive(db, "rice")).toMatchObject({ changes: 0 });
  expect(await getEntryById(db, "rice")).toMatchObject({ deleted_at: earlier });
  await deleteEntry(db, "rice");
  expect(await getEntryById(db, "rice")).toMatchObject({ deleted_at: now, updated_at: now });
});

test("activities outlive the food history", async () => {
  await addEntry(db, { id: "rice" });
  await addEntry(db, { id: "run", entry_type: "activity" });
  await deleteAllFoodHistory(db);
  expect(ids(await getDayEntries(db, day))).toEqual(["run"]);
  expect(ids(await getDeletedEntries(db))).toEqual(["rice"]);
});

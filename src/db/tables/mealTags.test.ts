import { insertDishRow, insertEntryRows, insertReminderRow } from "@/db/rows/insertRows";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import {
  deleteMealTag,
  getDeletedMealTags,
  getMealTags,
  getTagStatsByDayRange,
  insertMealTag,
  updateMealTagName,
} from "./mealTags";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  await insertMealTag(db, { id: "lunch", name: "Lunch", color: "green", sort_order: 1 });
  await insertMealTag(db, { id: "brunch", name: "Brunch", color: "amber", sort_order: 0 });
  await insertEntryRows(db, [
    entry("a", "2026-03-01", 100, "lunch"),
    entry("b", "2026-03-01", 50.5, "lunch"),
    entry("c", "2026-03-01", 30, null),
    entry("d", "2026-03-02", 20, "brunch"),
    entry("e", "2026-03-03", 10, "lunch"),
    { ...entry("run", "2026-03-01", 400, null), entry_type: "activity" },
  ]);
});

function entry(id: string, date: string, kcal: number, tag_id: string | null) {
  const kind = { entry_type: "food", source: "manual" } as const;
  return { id, food_name: id, date, kcal, tag_id, quantity: 100, ...kind };
}

test("food is summed by day and tag, untagged food on its own", async () => {
  const stats = await getTagStatsByDayRange(db, "2026-03-01", "2026-03-02");
  expect(stats).toHaveLength(3);
  expect(stats).toEqual(
    expect.arrayContaining([
      { date: "2026-03-01", tag_id: "lunch", entry_count: 2, kcal: 150.5 },
      { date: "2026-03-01", tag_id: null, entry_count: 1, kcal: 30 },
      { date: "2026-03-02", tag_id: "brunch", entry_count: 1, kcal: 20 },
    ]),
  );
});

test("a deleted tag leaves entries and dishes, and its reminder is switched off", async () => {
  const dish = { id: "soup", name: "Soup", created_at: "then", default_tag_id: "lunch" };
  await insertDishRow(db, dish);
  const reminder = { id: "r", label: "", hour: 9, minute: 0, enabled: 1 };
  await insertReminderRow(db, { ...reminder, condition_tag_id: "lunch" });
  await updateMealTagName(db, "brunch", "Late breakfast");
  await deleteMealTag(db, "lunch");

  expect(await getMealTags(db)).toEqual([
    { id: "brunch", name: "Late breakfast", color: "amber", sort_order: 0 },
  ]);
  expect(await getDeletedMealTags(db)).toMatchObject([{ id: "lunch" }]);
  expect(await db.all("SELECT id FROM entries WHERE tag_id IS NOT NULL")).toEqual([{ id: "d" }]);
  expect(await db.all("SELECT default_tag_id AS tag FROM dishes")).toEqual([{ tag: null }]);
  expect(await db.all("SELECT enabled, condition_tag_id AS tag FROM reminders")).toEqual([
    { enabled: 0, tag: "lunch" },
  ]);
});

import { openTestDatabase } from "@/platform/database/openTestDatabase";
import {
  deleteDailyTarget,
  getDailyTargetsRange,
  getDayTarget,
  getDeletedDailyTargets,
  upsertDailyTarget,
} from "./dailyTargets";
import { updateSchema } from "./updateSchema";

test("a date's target can be set, deleted and set again, and keeps its owner", async () => {
  const db = openTestDatabase();
  await updateSchema(db);
  const date = "2026-03-01";
  await upsertDailyTarget(db, date, 2000.55, 120, 60, 250);
  await upsertDailyTarget(db, "2026-03-02", 1800, 1, 2, 3);
  await db.run("UPDATE daily_targets SET user_id = 'owner', id = 'older id' WHERE date = ?", [
    date,
  ]);

  await deleteDailyTarget(db, date);
  expect(await getDayTarget(db, date)).toBeNull();
  expect(await getDeletedDailyTargets(db)).toMatchObject([{ date, user_id: "owner" }]);

  await upsertDailyTarget(db, date, 2100, 130, 70, 260);
  expect(await getDayTarget(db, date)).toEqual({
    kcal_target: 2100,
    protein_g: 130,
    fat_g: 70,
    carbs_g: 260,
  });
  expect(await getDailyTargetsRange(db, date, date)).toEqual([
    { date, kcal_target: 2100, protein_g: 130, carbs_g: 260 },
  ]);
  expect(await db.first("SELECT id, user_id FROM daily_targets WHERE date = ?", [date])).toEqual({
    id: `target-${date}`,
    user_id: "owner",
  });
});

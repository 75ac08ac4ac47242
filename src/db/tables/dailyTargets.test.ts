import { openAppDatabase } from "@/db/testing/openAppDatabase";
import {
  deleteDailyTarget,
  getDailyTargetsRange,
  getDayTarget,
  getDeletedDailyTargets,
  upsertDailyTarget,
} from "./dailyTargets";

test("a date's target can be set, deleted and set again, and keeps its owner", async () => {
  const db = await openAppDatabase();
  const date = "2026-03-01";
  const targets = { kcal_target: 2000, protein_g: 130, fat_g: 70, carbs_g: 260 };
  await upsertDailyTarget(db, date, targets);
  await upsertDailyTarget(db, "2026-03-02", targets);
  await db.run("UPDATE daily_targets SET user_id = 'owner', id = 'older id' WHERE date = ?", [
    date,
  ]);

  await deleteDailyTarget(db, date);
  expect(await getDayTarget(db, date)).toBeNull();
  expect(await getDeletedDailyTargets(db)).toMatchObject([{ date, user_id: "owner" }]);

  await upsertDailyTarget(db, date, { ...targets, kcal_target: 2100 });
  expect(await getDayTarget(db, date)).toEqual({ ...targets, kcal_target: 2100 });
  expect(await getDailyTargetsRange(db, date, date)).toEqual([
    { date, kcal_target: 2100, protein_g: 130, carbs_g: 260 },
  ]);
  expect(await db.first("SELECT id, user_id FROM daily_targets WHERE date = ?", [date])).toEqual({
    id: `target-${date}`,
    user_id: "owner",
  });
});

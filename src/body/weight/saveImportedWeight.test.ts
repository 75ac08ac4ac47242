import { deleteWeightEntry, getWeightHistory, updateWeightEntry } from "@/db/tables/weightEntries";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { todayISO } from "@/values/dates";
import { saveImportedWeight } from "./saveImportedWeight";

test("a day holds one imported weight, the last one", async () => {
  const db = await openAppDatabase();
  const date = todayISO();
  const id = `intervals-weight-${date}`;
  await saveImportedWeight(db, 71);
  const shares = { muscle_pct: 40, fat_pct: 15, visceral_fat_pct: 5 };
  await updateWeightEntry(db, id, { date, weight_kg: 71, ...shares });
  await saveImportedWeight(db, 70.4);
  const unknown = { muscle_pct: null, fat_pct: null, visceral_fat_pct: null };
  expect(await getWeightHistory(db)).toEqual([
    expect.objectContaining({ date, weight_kg: 70.4, ...unknown }),
  ]);

  // What the user has taken off the list stays off it.
  await deleteWeightEntry(db, id);
  await saveImportedWeight(db, 70.2);
  expect(await getWeightHistory(db)).toEqual([]);
  expect(useProfileStore.getState().profile.weight_kg).toBe(70.2);
});

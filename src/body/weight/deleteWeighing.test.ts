import { getWeightHistory } from "@/db/tables/weightEntries";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { deleteWeighing } from "./deleteWeighing";
import { saveWeighing } from "./saveWeighing";

test("a weighing that was a mistake leaves the profile with the one before", async () => {
  const db = await openAppDatabase();
  const noFigures = { muscle_pct: null, fat_pct: null, visceral_fat_pct: null };
  for (const [date, weight_kg] of [
    ["2026-03-01", 82],
    ["2026-03-08", 81],
    ["2026-03-15", 57],
  ] as const) {
    await saveWeighing(db, date, { date, weight_kg, ...noFigures });
  }
  const weights: (number | null)[] = [];
  for (const id of ["2026-03-01", "2026-03-15", "2026-03-08"]) {
    await deleteWeighing(db, id);
    weights.push(useProfileStore.getState().profile.weight_kg);
  }
  // An older one changes nothing, and the last one that is left stays known.
  expect(weights).toEqual([57, 81, 81]);
  expect(await getWeightHistory(db)).toEqual([]);
});

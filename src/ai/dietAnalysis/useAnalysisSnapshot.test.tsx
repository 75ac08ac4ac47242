import { act, renderHook, waitFor } from "@testing-library/react-native";
import "@/i18n/i18n";
import { insertMealTag } from "@/db/mealTags";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { insertWeightEntry } from "@/db/weightEntries";
import { shiftDay, todayISO } from "@/values/dates";
import { splitSnapshotSections } from "./splitSnapshotSections";
import { useAnalysisSnapshot } from "./useAnalysisSnapshot";

test("the two weeks up to yesterday are read, and read again after a change", async () => {
  const db = await openAppDatabase();
  const yesterday = shiftDay(todayISO(), -1);
  await addEntry(db, { date: todayISO(), food_name: "Today's" });
  const { result } = renderHook(() => useAnalysisSnapshot("Why?"), { wrapper: withDatabase(db) });
  expect(result.current).toMatchObject({ text: "", loading: true });
  await waitFor(() => expect(result.current).toMatchObject({ loading: false, error: false }));
  expect(result.current.notEnoughData).toBe(true);

  const body = { muscle_pct: null, fat_pct: null, visceral_fat_pct: null };
  await act(async () => {
    await insertMealTag(db, { id: "lunch", name: "Lunch", color: "blue", sort_order: 0 });
    await insertWeightEntry(db, {
      id: "w",
      date: shiftDay(yesterday, -55),
      weight_kg: 80,
      ...body,
    });
    await addEntry(db, { date: yesterday, tag_id: "lunch" });
    await addEntry(db, { date: shiftDay(yesterday, -13), tag_id: "gone" });
    await addEntry(db, { date: shiftDay(yesterday, -14), food_name: "Too old" });
  });
  await waitFor(() => expect(result.current.notEnoughData).toBe(false));
  const bodies = new Map(
    splitSnapshotSections(result.current.text).map(({ title, body }) => [title, body]),
  );
  expect(bodies.get("Tags (kcal per tag, logged days)")).toBe(
    "(untagged) 130 (50%) | Lunch 130 (50%)",
  );
  expect(bodies.get("Top foods (14 days)")).toContain("By kcal: 1. Rice (2x, 260 kcal)");
  expect(bodies.get("Days")).toContain("Logged days: 2/14.");
  expect(bodies.get("Profile")).toContain("Weight: 80.0 kg");
});

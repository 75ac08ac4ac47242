/*
 * Runs the snapshot hook against a test database and checks the finished text rather than the
 * steps between. The first test covers the edges of the period and the new read after a change,
 * the second whether the sentences and headings of the snapshot agree with its figures. Dates are
 * counted back from the current day, because the hook takes its period from there.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native";
import "@/i18n/i18n";
import { insertMealTag } from "@/db/tables/mealTags";
import { insertWeightEntry } from "@/db/tables/weightEntries";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { shiftDay, todayISO } from "@/values/dates";
import { splitSnapshotSections } from "./splitSnapshotSections";
import { useAnalysisSnapshot } from "./useAnalysisSnapshot";

test("the two weeks up to yesterday are read, and read again after a change", async () => {
  const db = await openAppDatabase();
  const yesterday = shiftDay(todayISO(), -1);
  // Today lies outside the period, so this entry alone must leave notEnoughData true.
  await addEntry(db, { date: todayISO(), food_name: "Today's" });
  const { result } = renderHook(() => useAnalysisSnapshot("Why?"), { wrapper: withDatabase(db) });
  expect(result.current).toMatchObject({ text: "", loading: true });
  await waitFor(() => expect(result.current).toMatchObject({ loading: false, error: false }));
  expect(result.current.notEnoughData).toBe(true);

  const body = { muscle_pct: null, fat_pct: null, visceral_fat_pct: null };
  await act(async () => {
    await insertMealTag(db, { id: "lunch", name: "Lunch", color: "blue", sort_order: 0 });
    // With yesterday included, 55 days back is the first day of the eight weeks. The weighing is
    // too old for the daily entries but still supplies the weight in the profile.
    await insertWeightEntry(db, {
      id: "w",
      date: shiftDay(yesterday, -55),
      weight_kg: 80,
      ...body,
    });
    await addEntry(db, { date: yesterday, tag_id: "lunch" });
    // This is the first of the 14 days, and its tag has no row among the meal tags, so its kcal
    // must show up as untagged.
    await addEntry(db, { date: shiftDay(yesterday, -13), tag_id: "gone" });
    // One day before the period: it must appear neither in the foods nor in the logged days.
    await addEntry(db, { date: shiftDay(yesterday, -14), food_name: "Too old" });
  });
  await waitFor(() => expect(result.current.notEnoughData).toBe(false));
  const bodies = new Map(
    splitSnapshotSections(result.current.text).map(({ title, body }) => [title, body]),
  );
  // Both sums are 130 kcal, so each has half of the 260, and the name decides the order.
  expect(bodies.get("Tags (kcal per tag, logged days)")).toBe(
    "(untagged) 130 (50%) | Lunch 130 (50%)",
  );
  expect(bodies.get("Top foods (14 days)")).toContain("By kcal: 1. Rice (2x, 260 kcal)");
  expect(bodies.get("Days")).toContain("Logged days: 2/14.");
  expect(bodies.get("Profile")).toContain("Weight: 80.0 kg");
});

test("what it says of its figures holds", async () => {
  const db = await openAppDatabase();
  const date = shiftDay(todayISO(), -1);
  await act(() =>
    useProfileStore.getState().update(db, {
      ...{ weight_kg: 80, rmr_override: 2000, activity_level: "sedentary" },
    }),
  );
  await addEntry(db, { date });
  // The activity raises the target kcal to 3014, while the 292 g of carbs are the target without
  // the carbs added for it.
  await addEntry(db, { date, kcal: 613, carbs_g: 77, entry_type: "activity" });
  // An automatic entry does not make its day a logged one, and its 200 kcal must stay out of the
  // tags, which therefore still give 130 kcal as 100%.
  await addEntry(db, { date: shiftDay(date, -1), kcal: 200, source: "auto_buffer" });
  const { result } = renderHook(() => useAnalysisSnapshot(""), { wrapper: withDatabase(db) });
  await waitFor(() => expect(result.current.notEnoughData).toBe(false));
  await waitFor(() => expect(result.current.text).toContain("Logged days: 1/14."));
  // "Target kcal already includes the day's burned kcal. Carbs targets exclude the extra carbs".
  expect(result.current.text).toContain(
    `${date} | yes | 130 | 3014 | 2883 | 613 | 0/114 | 0/292 |`,
  );
  // "Tags (kcal per tag, logged days)".
  expect(result.current.text).toContain("\n(untagged) 130 (100%)\n");
});

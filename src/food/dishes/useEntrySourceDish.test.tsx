import { act, renderHook } from "@testing-library/react-native";
import { deleteDish, insertDish } from "@/db/tables/dishes";
import { deleteEntry, insertEntry } from "@/db/tables/entries";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useEntryRow } from "./useEntryRow";
import { useEntrySourceDish } from "./useEntrySourceDish";

test("the dish behind an entry is known while both exist", async () => {
  const db = await openAppDatabase();
  const date = "2026-03-01";
  const amounts = { quantity: 100, kcal: 300, protein_g: 0, fat_g: 0, carbs_g: 0 };
  for (const id of ["soup", "stew"]) {
    await insertDish(db, id, id, []);
    await insertEntry(db, { ...amounts, id: `a ${id}`, date, food_name: id, dish_id: id });
  }
  const { result, rerender } = renderHook(
    (entryId: string) => useEntrySourceDish(useEntryRow(entryId)),
    { wrapper: withDatabase(db), initialProps: "a soup" },
  );
  await act(async () => {});
  expect(result.current).toEqual({ dishId: "soup", date });
  await act(() => deleteEntry(db, "a soup"));
  expect(result.current).toBeNull();

  rerender("a stew");
  await act(async () => {});
  expect(result.current).toEqual({ dishId: "stew", date });
  await act(() => deleteDish(db, "stew"));
  expect(result.current).toBeNull();
});

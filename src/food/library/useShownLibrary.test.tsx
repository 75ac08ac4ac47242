import { act, renderHook, waitFor } from "@testing-library/react-native";
import { insertFoodLibraryRows } from "@/db/rows/insertRows";
import { deleteFoodLibraryItem } from "@/db/tables/foodLibrary";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useFoodLibraryFilterStore } from "@/food/filters/useFoodLibraryFilterStore";
import "@/i18n/i18n";
import type { Database } from "@/platform/database/database.types";
import type { FoodLibraryRow } from "@/records/rows.types";
import type { LibrarySource } from "./useFoodsOfSource";
import { useShownLibrary } from "./useShownLibrary";

const filterStore = useFoodLibraryFilterStore.getState;

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  act(() => filterStore().clear());
});

const store = (foods: (Partial<FoodLibraryRow> & { id: string })[]) =>
  insertFoodLibraryRows(
    db,
    foods.map((food) => ({
      name: food.id,
      kcal_per_100: 1,
      source: "user",
      created_at: "",
      ...food,
    })),
  );

/** Gives what is shown now, and what was ever shown. */
function show() {
  const seen: string[] = [];
  const hook = renderHook(
    ({ source }: { source: LibrarySource }) => {
      const { rows, isLoading, ...library } = useShownLibrary(source);
      const ids = isLoading ? "loading" : rows.map(({ id }) => id).join(" ");
      if (seen.at(-1) !== ids) seen.push(ids);
      return { ...library, ids };
    },
    { wrapper: withDatabase(db), initialProps: { source: "user" } },
  );
  return { ...hook, seen };
}

test("a tab never shows the foods of the other one", async () => {
  await store([{ id: "own" }, { id: "built in", source: "seed" }]);
  const { rerender, seen } = show();
  await waitFor(() => expect(seen).toEqual(["loading", "own"]));
  rerender({ source: "seed" });
  await waitFor(() => expect(seen).toEqual(["loading", "own", "loading", "built in"]));
});

test("the richest of a thousand foods come first at once", async () => {
  const foods = Array.from({ length: 1000 }, (_, index) => ({
    id: `food ${1000 + index}`,
    kcal_per_100: index,
  }));
  await store(foods);
  act(() => filterStore().apply({ ...filterStore().filters, sortKey: "kcal", sortDir: "desc" }));
  const { seen } = show();
  await waitFor(() => expect(seen[1]).toMatch(/^food 1999 food 1998 .* food 1000$/));
});

test("the banner shows the duplicates alone, until there are none", async () => {
  const barcode = "5901234123457";
  await store([{ id: "a", barcode }, { id: "b", barcode }, { id: "c" }]);
  const { result } = show();
  await waitFor(() => expect(result.current).toMatchObject({ ids: "a b c", duplicateCount: 2 }));
  act(() => filterStore().apply({ ...filterStore().filters, draftsOnly: true }));
  act(() => filterStore().showDuplicatesOnly());
  expect(result.current).toMatchObject({ ids: "a b", duplicateCount: 0 });
  await act(() => deleteFoodLibraryItem(db, "a").then(() => {}));
  await waitFor(() => expect(result.current.ids).toBe("b c"));
  expect(filterStore().filters.duplicatesOnly).toBe(false);
});

test("a library that can't be read is not an empty one", async () => {
  const log = jest.spyOn(console, "warn").mockImplementation(() => {});
  await db.exec("DROP TABLE food_library");
  const { result } = show();
  await waitFor(() => expect(result.current).toMatchObject({ failed: true, ids: "loading" }));
  log.mockRestore();
});

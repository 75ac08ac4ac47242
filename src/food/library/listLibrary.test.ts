import type { DraftSummary } from "@/food/drafts/summarizeDraft";
import {
  type FoodLibraryFilters,
  useFoodLibraryFilterStore,
} from "@/food/filters/useFoodLibraryFilterStore";
import type { FoodLibraryRow } from "@/records/rows.types";
import { listLibrary } from "./listLibrary";

const food = (name: string, kcal_per_100: number) =>
  ({ id: name, name, kcal_per_100 }) as FoodLibraryRow;
const library = {
  foods: [food("Bread", 240), food("apple", 52), food("Żurek", 240), food("Łosoś", 208)],
  drafts: [{ id: "draft", name: "Bread pudding" } as DraftSummary],
  duplicateIds: new Set(["Bread"]),
};

test.each<[Partial<FoodLibraryFilters>, string]>([
  [{}, "draft apple Bread Łosoś Żurek"],
  [{ sortDir: "desc" }, "draft Żurek Łosoś Bread apple"],
  [{ sortKey: "kcal", sortDir: "desc" }, "draft Bread Żurek Łosoś apple"],
  [{ sortKey: "kcal" }, "draft apple Łosoś Bread Żurek"],
  [{ query: " BREAD " }, "draft Bread"],
  [{ query: "łos" }, "Łosoś"],
  [{ draftsOnly: true }, "draft"],
  [{ duplicatesOnly: true }, "Bread"],
  [{ duplicatesOnly: true, draftsOnly: true }, ""],
])("%j shows %s", (changes, ids) => {
  const filters = { ...useFoodLibraryFilterStore.getInitialState().filters, ...changes };
  const rows = listLibrary(library, filters, "pl");
  expect(rows.map(({ id }) => id).join(" ")).toBe(ids);
});

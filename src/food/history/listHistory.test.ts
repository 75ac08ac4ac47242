import type { FoodHistoryEntry } from "@/db/tables/entries";
import { useHistoryFilterStore } from "@/food/filters/useHistoryFilterStore";
import { NO_TAG_ID } from "@/values/noTagId";
import { type HistoryFilters, listHistory } from "./listHistory";

const food = (food_name: string, kcal: number, tag_id: string | null) =>
  ({ food_name, kcal, tag_id }) as FoodHistoryEntry;
const groups = [
  {
    date: "06",
    entries: [food("Żeberka", 300, "lunch"), food("Apple", 50, null), food("Zupa", 300, "gone")],
  },
  { date: "05", entries: [food("Apple pie", 400, "lunch")] },
];

test.each<[Partial<HistoryFilters>, string]>([
  [{}, "06 Żeberka Apple Zupa 05 Apple pie"],
  [{ sortDir: "desc" }, "06 Zupa Apple Żeberka 05 Apple pie"],
  [{ sortKey: "kcal", sortDir: "desc" }, "06 Żeberka Zupa Apple 05 Apple pie"],
  [{ sortKey: "name" }, "06 Apple Zupa Żeberka 05 Apple pie"],
  [{ query: "apple ", tagIds: ["lunch"] }, "05 Apple pie"],
  [{ tagIds: [NO_TAG_ID] }, "06 Apple Zupa"],
  [{ dateFrom: "06" }, "06 Żeberka Apple Zupa"],
  [{ dateFrom: "05", dateTo: "05" }, "05 Apple pie"],
])("the history with the filters %j", (changes, expected) => {
  const filters = { ...useHistoryFilterStore.getState().filters, ...changes };
  const items = listHistory(groups, filters, new Map([["lunch", {}]]), "pl");
  const texts = items.map((item) => (item.type === "header" ? item.date : item.entry.food_name));
  expect(texts.join(" ")).toBe(expected);
});

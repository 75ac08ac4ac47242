import type { ShownEntry } from "@/today/figures/useShownDay";
import { sortByMeal } from "./sortByMeal";

test("food stands in the order of its meals, and last what belongs to none that is left", () => {
  const tags = ["breakfast", "dinner"].map((id) => ({ id, name: id, color: "", sort_order: 0 }));
  const entries = Object.entries({
    snack: null,
    rice: "dinner",
    fish: "deleted",
    egg: "breakfast",
    bread: "breakfast",
  }).map(([id, tag_id]) => ({ id, tag_id }) as ShownEntry);
  const ids = sortByMeal(entries, tags).map(({ id }) => id);
  expect(ids).toEqual(["egg", "bread", "rice", "snack", "fish"]);
});

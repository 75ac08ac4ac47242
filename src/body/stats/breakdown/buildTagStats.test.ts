import { i18n } from "@/i18n/i18n";
import { buildTagStats } from "./buildTagStats";

test("days add up for each tag, and what has none comes last", () => {
  const tags = [
    { id: "lunch", name: "Lunch", color: "green", sort_order: 0 },
    { id: "snack", name: "Snack", color: "teal", sort_order: 1 },
  ];
  const rows = [
    { tag_id: null, entry_count: 3, kcal: 500 },
    { tag_id: "snack", entry_count: 1, kcal: 50.2 },
    { tag_id: "lunch", entry_count: 1, kcal: 200.4 },
    { tag_id: "lunch", entry_count: 2, kcal: 149.4 },
    { tag_id: "unknown", entry_count: 1, kcal: 100 },
  ];
  const { tags: stats, totalKcal } = buildTagStats(rows, tags, i18n.t);
  expect(totalKcal).toBe(1000);
  expect(stats.map(({ id, name, entryCount, kcal }) => [id, name, entryCount, kcal])).toEqual([
    ["lunch", "Lunch", 3, 350],
    ["unknown", "Untagged", 1, 100],
    ["snack", "Snack", 1, 50],
    [null, "Untagged", 3, 500],
  ]);
  expect(stats.at(-1)?.pct).toBe(50);
});

test("the only tag has all of the energy, however little that is", () => {
  const coffee = { tag_id: null, entry_count: 1, kcal: 4.8 };
  expect(buildTagStats([coffee], [], i18n.t).tags).toMatchObject([{ kcal: 5, pct: 100 }]);
});

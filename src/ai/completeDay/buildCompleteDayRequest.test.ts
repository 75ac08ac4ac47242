import type { DishSummary } from "@/db/tables/dishes";
import { mapEventRow } from "@/records/eventRecord";
import type { EventTableRow, FoodLibraryRow } from "@/records/rows.types";
import type { SessionMetrics } from "@/records/sessionMetrics";
import { buildCompleteDayRequest } from "./buildCompleteDayRequest";
import { buildDietPrompt } from "./buildDietPrompt";
import { buildLibraryInput } from "./buildLibraryInput";

const food = (id: string, row: Partial<FoodLibraryRow> = {}) =>
  ({
    ...{ id, name: id, created_at: "2026-01-01", updated_at: null, serving_weight: null },
    ...{ kcal_per_100: 52, fat_per_100: 0.2, carbs_per_100: 14, protein_per_100: 0.3 },
    ...row,
  }) as FoodLibraryRow;
const dish = (id: string, row: Partial<DishSummary> = {}) =>
  ({
    ...{ id, name: id, created_at: "2026-01-01", weight: 333 },
    ...{ kcal: 500, fat_g: 10, carbs_g: 60, protein_g: 30 },
    ...row,
  }) as DishSummary;
const session = (name: string, metrics: SessionMetrics) =>
  mapEventRow({
    ...{ id: name, name, date: "2026-03-05", kind: "session" },
    event_json: JSON.stringify(metrics),
  } as EventTableRow);

const day: Parameters<typeof buildCompleteDayRequest>[0] = {
  date: "2026-03-05",
  hint: "  ",
  allowExternal: false,
  targetKcal: 2000.5,
  plannedDeficitKcal: 300,
  macroTargets: { fat: 70, carbs: null, protein: 120.4 },
  logged: { kcal: 2300, fat: 80, carbs: 100, protein: 20 },
  entries: [
    { entry_type: "food", food_name: "Rice", kcal: 130 },
    { entry_type: "activity", food_name: "Walk", kcal: 0 },
  ],
  sessions: [
    session("Ride", { estKcalOverride: 600 }),
    session("Run", { estKcalOverride: 500, manualDone: true }),
    session("Stretching", {}),
  ],
  mealTags: [{ id: "t1", name: "Lunch", color: "blue", sort_order: 0 }],
  library: [],
  dishes: [],
};

test("a day is described with what is left of it and what was and will be burned", () => {
  const request = buildCompleteDayRequest(day);
  expect(request).not.toHaveProperty("hint");
  expect(buildDietPrompt(request)).toContain(
    [
      "Days:",
      "Date 2026-03-05",
      "  Targets: kcal 2001, fat 70, carbs any, protein 120",
      "  Planned deficit: 300 kcal (already subtracted from the targets and the remaining amounts; do not subtract it again)",
      "  Remaining to eat: kcal -299, fat 0, carbs any, protein 100",
      "  Activities: Walk (? kcal, done); Ride (600 kcal, planned)",
      "  Meal tags (id=name): t1=Lunch",
      "",
      "Library:",
      "(empty)",
    ].join("\n"),
  );
});

test("foods are offered by the gram and dishes only whole", () => {
  const foods = [food("apple", { serving_weight: 180 }), food("oil")];
  const request = buildCompleteDayRequest({
    ...day,
    hint: " no nuts ",
    library: foods,
    dishes: [dish("soup"), dish("nothing in it", { weight: 0 })],
  });
  const prompt = buildDietPrompt(request);
  expect(prompt).toContain("User hint: no nuts\n\n");
  expect(prompt.split("Library:\n")[1]?.split("\n\n")[0]?.split("\n")).toEqual([
    "apple | apple | per100g kcal 52, fat 0.2, carbs 14, protein 0.3 | default 180g",
    "oil | oil | per100g kcal 52, fat 0.2, carbs 14, protein 0.3 | default 100g",
    "soup | soup | whole only, 333g = kcal 500.2, fat 10, carbs 59.9, protein 30",
  ]);
});

test.each([
  [500, 100, 240, 60],
  [10, 400, 10, 290],
  [400, 0, 300, 0],
])("of %i foods and %i dishes the latest ones are offered", (foods, dishes, ...kept) => {
  const time = (index: number) => new Date(Date.UTC(2026, 0, 1, 0, index)).toISOString();
  const library = buildLibraryInput(
    Array.from({ length: foods }, (_, index) => food(`f${index}`, { updated_at: time(index) })),
    Array.from({ length: dishes }, (_, index) => dish(`d${index}`, { created_at: time(index) })),
  );
  const dishIds = library.filter(({ wholeOnly }) => wholeOnly).map(({ id }) => id);
  expect([library.length - dishIds.length, dishIds.length]).toEqual(kept);
  expect(library[0]?.id).toBe(`f${foods - 1}`);
  if (dishes > 0) expect(dishIds[0]).toBe(`d${dishes - 1}`);
});

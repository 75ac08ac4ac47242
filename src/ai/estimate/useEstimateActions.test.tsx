import "@/i18n/i18n";
import { act, waitFor } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { getDishes } from "@/db/tables/dishes";
import { getDayEntries } from "@/db/tables/entries";
import { getFoodLibrary, upsertFoodLibraryItem } from "@/db/tables/foodLibrary";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useUIStore } from "@/diet/day/useUIStore";
import type { Database } from "@/platform/database/database.types";
import type { AiEstimate, DishEstimate, FoodEstimate } from "@/records/estimate.types";
import { mapPer100Columns } from "@/records/totals";
import { DOUBLE_TAP_MS } from "@/ui/overlays/TouchShield";
import { shiftDay, todayISO } from "@/values/dates";
import { sumIngredients } from "./sumIngredients";
import { type EstimateSource, useEstimateActions } from "./useEstimateActions";

const TODAY = todayISO();

const amounts = (grams: number, kcal: number) => ({
  grams,
  kcal,
  protein: 0,
  fat: 0,
  carbs: 0,
  fiber: 0,
});
const apple: FoodEstimate = {
  ...{ type: "food", name: "Apple", ...amounts(300, 150), pieces: 3, warnings: [] },
};
const ingredients = [
  { name: "Rice", ...amounts(200, 260) },
  { name: "Chicken", ...amounts(100, 150) },
  { name: "Salt", ...amounts(0, 0) },
];
const lunch: DishEstimate = {
  ...{
    type: "dish",
    name: "Lunch",
    ingredients,
    totals: sumIngredients(ingredients),
    warnings: [],
  },
};

let db: Database;
let app: ReturnType<typeof renderRouter>;
let opened: { estimate: AiEstimate; source?: EstimateSource; logDate?: string; known?: string[] };
let actions: ReturnType<typeof useEstimateActions>;
let alerts: string[];

function ReviewScreen() {
  const { source = "ai", known, ...options } = opened;
  const showAlert = (message: string) => alerts.push(message);
  actions = useEstimateActions({
    ...options,
    source,
    tagId: null,
    showAlert,
    skipExistingNames: known,
  });
  return null;
}

beforeEach(async () => {
  db = await openAppDatabase();
  alerts = [];
  const routes = { _layout: () => <Stack />, "(tabs)/index": () => null, review: ReviewScreen };
  app = renderRouter(routes, { initialUrl: "/", wrapper: withDatabase(db) });
});

async function review(options: typeof opened) {
  opened = options;
  await act(async () => router.push("/review"));
}

const keepFood = (name: string, kcal_per_100: number) =>
  upsertFoodLibraryItem(db, { ...mapPer100Columns(() => 0), kcal_per_100, name });
const library = async () =>
  Object.fromEntries((await getFoodLibrary(db)).map((food) => [food.name, food.kcal_per_100]));
const logged = async (date = TODAY) =>
  (await getDayEntries(db, date)).map(({ food_name, kcal, pieces }) => [food_name, kcal, pieces]);

test("a dish is logged once as one entry, and its foods are kept", async () => {
  const yesterday = shiftDay(TODAY, -1);
  await review({ estimate: lunch, logDate: yesterday });
  await act(async () => {
    await Promise.all([actions.logEntry(), actions.logEntry()]);
  });
  expect(await logged(yesterday)).toEqual([["Lunch", 410, 1]]);
  expect(await library()).toEqual({ Rice: 130, Chicken: 150 });
  expect(await getDishes(db)).toEqual([]);
  expect(app.getPathname()).toBe("/");
  expect(useUIStore.getState().currentDate).toBe(yesterday);
});

test.each([
  ["ai", 1],
  ["link", 3],
] as const)("a food from source %s has %i pieces", async (source, pieces) => {
  await review({ estimate: apple, source, logDate: shiftDay(TODAY, -100) });
  await act(() => actions.logEntry());
  expect(await logged()).toEqual([["Apple", 150, pieces]]);
});

test("library foods change only when the user says so", async () => {
  await keepFood("rice", 120);
  await keepFood("Chicken", 200);
  await keepFood("Salt", 5);
  await review({ estimate: lunch, known: ["Chicken"] });
  const answer = async (name: string, choice: "cancel" | "keep" | "update") => {
    let saved: Promise<void> | undefined;
    act(() => {
      saved = actions.addToLibrary();
    });
    await waitFor(() => expect(actions.libraryOffer).toMatchObject({ open: true, name }));
    await act(async () => {
      actions.libraryOffer[choice]();
      await saved;
      await jest.advanceTimersByTimeAsync(DOUBLE_TAP_MS);
    });
  };
  await answer("rice", "cancel");
  expect(await getDishes(db)).toEqual([]);
  await answer("rice", "update");
  // Nobody was told that it worked.
  await act(() => actions.addToLibrary());
  expect(await getDishes(db)).toMatchObject([{ name: "Lunch", kcal: 410 }]);
  expect(await library()).toEqual({ rice: 130, Chicken: 200, Salt: 5 });
  expect(app.getPathname()).toBe("/review");

  await keepFood("Apple", 60);
  await act(async () => router.back());
  await review({ estimate: apple });
  await answer("Apple", "keep");
  expect(await library()).toMatchObject({ Apple: 60 });
  await answer("Apple", "update");
  expect(await library()).toMatchObject({ Apple: 50 });
});

test("a shared food is not asked about for what rounding has changed", async () => {
  await keepFood("Apple", 50.1);
  await review({ estimate: { ...apple, grams: 30, kcal: 15, pieces: 1 }, source: "link" });
  await act(() => actions.logEntry());
  expect(await logged()).toEqual([["Apple", 15, 1]]);
  expect(await library()).toEqual({ Apple: 50.1 });
});

test("a save that fails leaves nothing behind, and can be tried again", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await db.exec(`CREATE TRIGGER full BEFORE INSERT ON food_library WHEN NEW.name = 'Chicken'
    BEGIN SELECT RAISE(ABORT, 'disk full'); END`);
  await review({ estimate: lunch });
  await act(() => actions.logEntry());
  expect(alerts).toEqual(["Couldn't save this estimate. Please try again."]);
  expect([await logged(), await library()]).toEqual([[], {}]);

  await db.exec("DROP TRIGGER full");
  await act(() => actions.logEntry());
  expect(await logged()).toEqual([["Lunch", 410, 1]]);
});

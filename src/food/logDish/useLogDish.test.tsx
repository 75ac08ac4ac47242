import "@/i18n/i18n";
import { act } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { parseImportPayload } from "@/cloud/share/parseImportPayload";
import { parseQueryParams } from "@/cloud/share/parseQueryParams";
import { deleteDish, getDishWithIngredients, insertDish, updateDish } from "@/db/tables/dishes";
import { listDrafts } from "@/db/tables/drafts";
import { deleteEntry, getDayEntries, insertEntry } from "@/db/tables/entries";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import type { Database } from "@/platform/database/database.types";
import { sharedThings } from "@/platform/share.memory";
import type { DishIngredientPayload } from "@/records/ingredientRows";
import { mapPer100Columns } from "@/records/totals";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { todayISO } from "@/values/dates";
import { logDishUpdateRoute } from "./logDishUpdateRoute";
import { type LogDish, useLogDish } from "./useLogDish";

const ingredient = (food_name: string, weight: number, kcal: number): DishIngredientPayload => ({
  food_name,
  weight,
  ...mapPer100Columns(() => 0),
  kcal_per_100: kcal,
  macro_mode: "per100",
  pieces: 2,
});
const leek = ingredient("Leek", 100, 200);
const potato = ingredient("Potato", 50, 100);

let db: Database;
let app: ReturnType<typeof renderRouter>;
let screen: LogDish;
let problems: string[];
const today = todayISO();

function LogDishRoute() {
  screen = useLogDish({ ...useRouteParams(), onInvalid: (key) => problems.push(key) });
  return null;
}

beforeEach(async () => {
  db = await openAppDatabase();
  await insertDish(db, "soup", "Soup", [leek, potato]);
  problems = [];
  const routes = { _layout: () => <Stack />, "(tabs)/index": () => null, "log-dish": LogDishRoute };
  app = renderRouter(routes, { initialUrl: "/", wrapper: withDatabase(db) });
});

const open = (route: string) => act(async () => router.push(route));
const row = (place: number) => {
  const found = screen.dish?.ingredients[place];
  if (!found) throw new Error("no such ingredient");
  return found;
};
const type = (place: number, text: string) => act(async () => screen.setWeight(row(place), text));
const stored = async () =>
  (await getDishWithIngredients(db, "soup"))?.ingredients.map(({ weight, pieces }) => [
    weight,
    pieces,
  ]);

test("what was eaten is logged once, and the dish opens with it next time", async () => {
  await open("/log-dish?dishId=soup");
  await type(0, "120");
  await act(async () => screen.toggleExcluded(row(1)));
  await type(1, "70");
  // The last step fails, and still the entry isn't logged again.
  const hydrate = jest.spyOn(useSimulationBasketStore.getState(), "hydrate");
  hydrate.mockRejectedValue(new Error("full"));
  jest.spyOn(console, "warn").mockImplementation();
  await act(async () => {
    await Promise.all([screen.log(), screen.log()]);
  });
  jest.restoreAllMocks();

  expect(app.getPathname()).toBe("/");
  const entry = { food_name: "Soup", quantity: 120, kcal: 240, pieces: 1, dish_id: "soup" };
  expect(await getDayEntries(db, today)).toEqual([expect.objectContaining(entry)]);
  expect(await stored()).toEqual([
    [120, null],
    [50, 2],
  ]);
  expect(await listDrafts(db, "log-dish")).toEqual([]);
});

test("nothing is logged without a weight", async () => {
  await open("/log-dish?dishId=soup");
  await type(0, "abc");
  await type(1, "");
  await act(() => screen.log());
  expect(problems).toEqual(["logDish.enterValidWeights"]);
  expect(await getDayEntries(db, today)).toEqual([]);
});

test("a dish is shared as it is about to be eaten", async () => {
  sharedThings.length = 0;
  const received = () => {
    const { type, data } = parseQueryParams(sharedThings.at(-1) ?? "");
    return parseImportPayload(type, data);
  };
  await open("/log-dish?dishId=soup");
  await type(0, "120");
  await act(() => screen.share());
  // Pieces were counted at another weight.
  expect(received()).toMatchObject({
    name: "Soup",
    ingredients: [
      { food_name: "Leek", weight: 120, kcal_per_100: 200, pieces: 1 },
      { food_name: "Potato", weight: 50, pieces: 2 },
    ],
  });
  await act(async () => screen.toggleExcluded(row(0)));
  await act(() => screen.share());
  expect(received()).toMatchObject({ ingredients: [{ food_name: "Potato" }] });

  await type(1, "0");
  await act(() => screen.share());
  expect(problems).toEqual(["logDish.enterValidWeights"]);
  expect(sharedThings).toHaveLength(2);
});

test("nothing is logged when the dish can't take the new weights", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await db.exec(
    "CREATE TRIGGER refuse BEFORE UPDATE ON dish_ingredients BEGIN SELECT raise(ABORT, 'full'); END",
  );
  await open("/log-dish?dishId=soup");
  await type(0, "120");
  await act(() => screen.log());
  expect(app.getPathname()).toBe("/log-dish");
  expect(await getDayEntries(db, today)).toEqual([]);
});

test("an entry is rewritten with all its pieces, or logged anew when it is gone", async () => {
  const amounts = { quantity: 1, kcal: 1, protein_g: 0, fat_g: 0, carbs_g: 0 };
  const names = { food_name: "My soup", tag_id: "lunch" };
  await insertEntry(db, { id: "a", date: "2020-01-01", ...names, ...amounts, pieces: 2 });
  // The archive would take away what is logged on such an old day.
  const route = logDishUpdateRoute("soup", "a", "2020-01-01");
  await open(route);
  expect(screen.portions).toBe(2);
  await act(() => screen.updateInLog());
  const rewritten = { id: "a", ...names, quantity: 300, kcal: 500, pieces: 2 };
  expect(await getDayEntries(db, today)).toMatchObject([rewritten]);

  await deleteEntry(db, "a");
  await open(route);
  await act(() => screen.updateInLog());
  expect(await getDayEntries(db, today)).toMatchObject([{ food_name: "Soup", kcal: 250 }]);
});

test("what was typed stays with its ingredient when the dish is edited", async () => {
  await open("/log-dish?dishId=soup");
  await type(0, "120");
  await type(1, "70");
  await act(async () => screen.toggleExcluded(row(1)));
  await act(async () => {
    await updateDish(db, "soup", "Soup", [leek, ingredient("Salt", 5, 0), potato]);
  });
  expect(Object.values(screen.weights)).toEqual(["120", "5", "70"]);
  expect([...screen.excludedIds]).toEqual([row(2).id]);
});

test("a dish that is deleted elsewhere is still logged with what was typed", async () => {
  await open("/log-dish?dishId=soup");
  await type(0, "120");
  await act(async () => void (await deleteDish(db, "soup")));
  await act(() => screen.log());
  expect(await getDayEntries(db, today)).toMatchObject([{ food_name: "Soup", quantity: 170 }]);
});

import "@/i18n/i18n";
import { act, waitFor } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { getDishes, getDishWithIngredients, insertDish } from "@/db/tables/dishes";
import { listDrafts, upsertDraft } from "@/db/tables/drafts";
import { getDayEntries } from "@/db/tables/entries";
import { getFoodLibrary, upsertFoodLibraryItem } from "@/db/tables/foodLibrary";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import type { FromEntriesRow } from "@/food/ingredients/parseFromEntriesParam";
import { emitScanResult } from "@/food/scanner/scanResults";
import type { Database } from "@/platform/database/database.types";
import type { DishIngredientPayload } from "@/records/ingredientRows";
import { mapPer100Columns } from "@/records/totals";
import { type DishStart, readDishStart } from "./dishStart";
import { useDishForm } from "./useDishForm";
import { useDishFormActions } from "./useDishFormActions";

const TODAY = "2026-12-25";

const values = (kcal_per_100: number) => ({ ...mapPer100Columns(() => 0), kcal_per_100 });
const ingredient = (food_name: string, kcal: number): DishIngredientPayload => ({
  food_name,
  weight: 100,
  ...values(kcal),
  macro_mode: "per100",
  pieces: null,
});
const food = (food_name: string, kcal: number, last_weight?: number) => ({
  food_name,
  ...values(kcal),
  last_weight,
});

let db: Database;
let app: ReturnType<typeof renderRouter>;
beforeEach(async () => {
  db = await openAppDatabase();
  const routes = { _layout: () => <Stack />, "(tabs)/index": () => null, form: FormScreen };
  app = renderRouter(routes, { initialUrl: "/", wrapper: withDatabase(db) });
});

let opened: { start: DishStart; dishId?: string };
let form: ReturnType<typeof useDishForm> & ReturnType<typeof useDishFormActions>;
let problems: unknown[];

function FormScreen() {
  const { start, dishId } = opened;
  const dishForm = useDishForm(start, dishId);
  const actions = useDishFormActions({
    dishId,
    isFromPaste: false,
    form: dishForm,
    date: TODAY,
    onMissingIngredients: () => problems.push("none"),
    onUnweightedIngredients: (names) => problems.push(names),
  });
  form = { ...dishForm, ...actions };
  return null;
}

async function openForm(dishId?: string, fromEntries?: FromEntriesRow[]) {
  const start = await readDishStart(db, { id: dishId, fromEntries: JSON.stringify(fromEntries) });
  if (!start) throw new Error("no such dish");
  opened = { start, dishId };
  problems = [];
  await act(async () => router.push("/form"));
}

const library = async () =>
  Object.fromEntries((await getFoodLibrary(db)).map((row) => [row.name, row.kcal_per_100]));

test("a new dish is saved with its foods, once however often one taps", async () => {
  await openForm();
  await act(() => form.save());
  act(() => form.addIngredient(food("Oats", 370)));
  await act(() => form.save());
  expect(problems).toEqual(["none", ["Oats"]]);

  const [oats] = form.ingredients;
  if (!oats) throw new Error("no oats");
  act(() => form.applyRowEdit(oats.tempId, { ...oats, weight: "50", pieces: "2" }));
  act(() => form.addIngredient(food("oats", 350, 10)));
  act(() => form.setName(" Porridge "));
  await act(async () => {
    await Promise.all([form.save(), form.save()]);
  });

  expect(app.getPathname()).toBe("/");
  expect(await getDishes(db)).toMatchObject([{ name: "Porridge", weight: 110, kcal: 405 }]);
  expect(await listDrafts(db, "dish")).toEqual([]);
  // Of two foods with one name it takes the first, which the user would have been asked about.
  expect(await library()).toEqual({ Oats: 370 });
});

test("an edited dish leaves the library's values of its old ingredients alone", async () => {
  await upsertFoodLibraryItem(db, { name: "Milk", ...values(60) });
  await insertDish(db, "soup", "Soup", [ingredient("Milk", 45)]);
  for (const action of ["logEntry", "saveAsNew", "save"] as const) {
    await openForm("soup");
    act(() => form.addIngredient(food("Leek", 30, 200)));
    await act(() => form[action]());
    const stored = await getDishWithIngredients(db, "soup");
    expect(stored?.ingredients).toHaveLength(action === "save" ? 2 : 1);
  }
  expect(await getDayEntries(db, TODAY)).toMatchObject([
    { food_name: "Soup", quantity: 300, kcal: 105, dish_id: "soup" },
  ]);
  expect((await getDishes(db)).map(({ name }) => name).sort()).toEqual(["Soup", "Soup (copy)"]);
  expect(await library()).toEqual({ Milk: 60, Leek: 30 });
});

test("the user decides about library foods with other values, or doesn't save", async () => {
  await upsertFoodLibraryItem(db, { name: "Milk", ...values(60) });
  await openForm();
  act(() => form.addIngredient(food("Milk", 45, 100)));
  const saveWith = async (answer: "cancel" | "update") => {
    let saving: Promise<void> | undefined;
    act(() => {
      saving = form.save();
    });
    await waitFor(() => expect(form.libraryDiff.open).toBe(true));
    // Or it would count as the second tap of a double tap.
    await act(async () => jest.advanceTimersByTime(1000));
    await act(async () => {
      form.libraryDiff[answer]();
      await saving;
    });
  };
  await saveWith("cancel");
  expect(await getDishes(db)).toEqual([]);
  await saveWith("update");
  expect(app.getPathname()).toBe("/");
  expect(await getDishes(db)).toHaveLength(1);
  expect(await library()).toEqual({ Milk: 45 });
});

test("nobody is asked about a logged food whose rounded amounts say little of 100 g", async () => {
  await upsertFoodLibraryItem(db, { name: "Spice", ...values(333) });
  const portion = {
    food_name: "Spice",
    weight: 7,
    ...values(23.3),
    macro_mode: "portion",
  } as const;
  await openForm(undefined, [portion]);
  const [spice] = form.ingredients;
  if (!spice) throw new Error("no spice");
  act(() => form.applyRowEdit(spice.tempId, { ...spice, weight: "4", kcal_per_100: "13.31" }));
  await act(() => form.save());
  expect(app.getPathname()).toBe("/");
  expect(await library()).toEqual({ Spice: 333 });
});

test("only an unchanged dish goes into the basket as that dish", async () => {
  await insertDish(db, "soup", "Soup", [ingredient("Milk", 45)]);
  await openForm("soup");
  await act(() => form.addToSimulation());
  await openForm("soup");
  act(() => form.addIngredient(food("Leek", 30, 200)));
  await act(() => form.addToSimulation());
  expect(useSimulationBasketStore.getState().items).toMatchObject([
    { food_name: "Soup", kcal: 45, dish_id: "soup", dish_fraction: 1 },
    { food_name: "Soup", kcal: 105, dish_id: null },
  ]);
});

test("a food added to a dish joins the older draft of that dish, once", async () => {
  await insertDish(db, "soup", "Soup", [ingredient("Milk", 45)]);
  const payload = JSON.stringify({ name: "Broth", tagId: null, ingredients: [] });
  await upsertDraft(db, { kind: "dish", targetId: "soup", payload });
  const leek = { food_name: "Leek", weight: 200, ...values(30) };
  await openForm("soup", [leek]);
  act(() => router.back());
  expect(await listDrafts(db, "dish")).toMatchObject([
    { payload: expect.stringContaining("Leek") },
  ]);
  await openForm("soup", [leek]);
  expect(form.ingredients.map(({ food_name }) => food_name)).toEqual(["Milk", "Leek"]);
  act(() => form.restoreDraft());
  expect(form).toMatchObject({ name: "Broth", ingredients: [{ food_name: "Leek" }] });
});

test("a logged food comes with a weight that a field can show", async () => {
  await openForm();
  act(() => form.addIngredient(food("Almonds", 580, 3 * 4.9)));
  expect(form.ingredients).toMatchObject([{ weight: "14.7" }]);
});

test("a scanned product gets a name and its energy; an unknown code waits for the next food", async () => {
  await openForm();
  const product = { name: " ", kcal: 0, protein: 50 / 3, fat: 0, carbs: 5, fiber: 0 };
  act(() => emitScanResult({ type: "found", mapped: { ...product, servingWeight: 28.349523 } }));
  act(() => emitScanResult({ type: "manual", barcode: "4006381333931" }));
  act(() => form.addCustomIngredient("Jam"));
  act(() => form.addCustomIngredient("Bread"));
  const [scanned, jam, bread] = form.ingredients;
  expect(scanned).toMatchObject({ kcal_per_100: "87", protein_per_100: "16.7", weight: "28.35" });
  expect(scanned?.food_name).toMatch(/\w/);
  expect(jam?.barcode).toBe("4006381333931");
  expect(bread?.barcode).toBeUndefined();
});

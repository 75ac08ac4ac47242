import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import type { FoodLibraryRow } from "@/records/rows.types";
import type { SystemFood } from "@/records/systemFood.types";
import { deleteFoodLibraryItem, updateFoodLibraryItem, upsertFoodLibraryItem } from "./foodLibrary";
import { hasAnySystemFood, refreshSystemFoods } from "./systemFoods";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
});

const food = (en: string, pl: string, kcal = 52): SystemFood => ({
  en,
  pl,
  kcal,
  category: "fruit",
  fat: 0.2,
  carbs: 11.4,
  protein: 0.3,
  fiber: 2.4,
});
const all = () => db.all<FoodLibraryRow>("SELECT * FROM food_library ORDER BY rowid");
const namesById = async () => Object.fromEntries((await all()).map(({ id, name }) => [id, name]));
const own = (name: string) => ({
  name,
  kcal_per_100: 1,
  protein_per_100: 1,
  fat_per_100: 1,
  carbs_per_100: 1,
  fiber_per_100: 1,
});

test("the list is stored under the names of the language", async () => {
  const foods = [
    food(" Sweet  Cherries", "Czereśnie"),
    food("Rice", ""),
    food("sweet cherries", "Second"),
    food(" ", " "),
  ];
  expect(await hasAnySystemFood(db)).toBe(false);
  await refreshSystemFoods(db, foods, "en");
  expect(await namesById()).toEqual({
    "seed:sweet cherries": "Sweet  Cherries",
    "seed:rice": "Rice",
  });
  await refreshSystemFoods(db, foods, "pl");
  expect(await all()).toMatchObject([
    {
      id: "seed:sweet cherries",
      name: "Czereśnie",
      kcal_per_100: 52,
      protein_per_100: 0.3,
      fat_per_100: 0.2,
      carbs_per_100: 11.4,
      fiber_per_100: 2.4,
      source: "seed",
      barcode: null,
    },
    { id: "seed:rice", name: "Rice" },
  ]);
});

test("a refresh respects what the user did and removes what left the list", async () => {
  const names = ["Kept", "Edited", "Deleted", "Dropped", "Dropped after deletion", "Łosoś"];
  await refreshSystemFoods(
    db,
    names.map((name) => food(name, name)),
    "en",
  );
  await updateFoodLibraryItem(db, "seed:edited", own("Mine"));
  await deleteFoodLibraryItem(db, "seed:deleted");
  await deleteFoodLibraryItem(db, "seed:dropped after deletion");
  await upsertFoodLibraryItem(db, own("Kept"));
  const salmonId = (await upsertFoodLibraryItem(db, own("Fish"))) ?? "";
  await updateFoodLibraryItem(db, salmonId, own("łosoś"));
  const before = new Map((await all()).map((row) => [row.id, row]));

  const list = ["Kept", "Edited", "Deleted", "Łosoś"].map((name) => food(name, name, 60));
  await refreshSystemFoods(db, list, "en");
  const [kept, edited, deleted, ownSalmon] = await all();
  expect(kept).toMatchObject({ id: "seed:kept", source: "seed", kcal_per_100: 60 });
  expect([edited, deleted]).toEqual([before.get("seed:edited"), before.get("seed:deleted")]);
  expect(ownSalmon).toMatchObject({ name: "łosoś", source: "user" });
  expect(await all()).toHaveLength(4);
});

test("a food that the user deleted stays away, also after they had one of its name", async () => {
  const list = [food("Banana", "Banan")];
  await refreshSystemFoods(db, list, "en");
  await deleteFoodLibraryItem(db, "seed:banana");
  const ownId = (await upsertFoodLibraryItem(db, own("Banana"))) ?? "";
  await refreshSystemFoods(db, list, "en");
  await deleteFoodLibraryItem(db, ownId);
  await refreshSystemFoods(db, list, "pl");
  expect((await all()).filter(({ deleted_at }) => deleted_at === null)).toEqual([]);

  await refreshSystemFoods(db, [], "pl");
  expect(await all()).toMatchObject([{ id: ownId }]);
});

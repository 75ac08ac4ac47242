import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import type { CommunityFood } from "@/records/communityFood.types";
import type { FoodLibraryRow } from "@/records/rows.types";
import {
  hasAnyCommunityFood,
  insertCommunityFoods,
  pruneCommunityFoods,
  purgeCommunityFoods,
} from "./communityFoods";
import { deleteFoodLibraryItem, updateFoodLibraryItem, upsertFoodLibraryItem } from "./foodLibrary";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
});

const code = "5901234123457";
const values = {
  kcal_per_100: 52.25,
  protein_per_100: 0.3,
  fat_per_100: 0.2,
  carbs_per_100: 11,
  fiber_per_100: 2,
};
const food = (name_key: string, other: Partial<CommunityFood> = {}): CommunityFood => ({
  name_key,
  name: name_key,
  ...values,
  updated_at: "2026-03-01T00:00:00.000Z",
  ...other,
});
const all = () => db.all<FoodLibraryRow>("SELECT * FROM food_library ORDER BY rowid");
const ids = async () => (await all()).map(({ id }) => id);

test("foods arrive as they are in the pool, with sound codes and numbers only", async () => {
  await insertCommunityFoods(db, [
    food("apple", { name: " Apple ", barcode: "59 01234 123457" }),
    food("pear", { barcode: "5901234123458", fiber_per_100: Number.NaN }),
    food("blank", { name: " " }),
    food("plum", { name: "First" }),
    food("plum", { name: "Last", updated_at: null }),
  ]);
  const common = { ...values, source: "community", user_id: null, serving_weight: null };
  const updated_at = "2026-03-01T00:00:00.000Z";
  expect(await all()).toMatchObject([
    { ...common, id: "community:apple", name: "Apple", barcode: code, updated_at },
    { ...common, id: "community:pear", barcode: null, fiber_per_100: 0, created_at: updated_at },
    { ...common, id: "community:plum", name: "Last", updated_at: expect.stringMatching(/Z$/) },
  ]);
});

test("foods of the user's own name or code are left out", async () => {
  await upsertFoodLibraryItem(db, { ...values, name: "Żurek", barcode: code });
  const [own] = await ids();
  await insertCommunityFoods(db, [
    food("1", { name: "żUREK" }),
    food("2", { name: "Roll", barcode: code }),
    food("3", { name: "Barszcz" }),
  ]);
  expect(await ids()).toEqual([own, "community:3"]);

  await deleteFoodLibraryItem(db, own as string);
  await insertCommunityFoods(db, [food("1", { name: "żUREK" })]);
  expect(await ids()).toContain("community:1");
});

test("a later pull changes only what differs and is still the community's", async () => {
  await insertCommunityFoods(
    db,
    ["same", "new", "edited", "deleted"].map((key) => food(key)),
  );
  await updateFoodLibraryItem(db, "community:edited", { ...values, name: "Mine" });
  await deleteFoodLibraryItem(db, "community:deleted");
  const [same, , edited, deleted] = await all();

  const updated_at = "2026-04-01T00:00:00.000Z";
  await insertCommunityFoods(db, [
    food("same", { updated_at }),
    ...["new", "edited", "deleted"].map((key) => food(key, { updated_at, barcode: code })),
  ]);
  expect(await all()).toEqual([
    same,
    expect.objectContaining({ id: "community:new", barcode: code, updated_at }),
    edited,
    deleted,
  ]);
});

test("foods that left the pool go, and with sharing off all of them", async () => {
  await insertCommunityFoods(
    db,
    ["kept", "gone", "edited", "deleted"].map((key) => food(key)),
  );
  await updateFoodLibraryItem(db, "community:edited", { ...values, name: "Mine" });
  await deleteFoodLibraryItem(db, "community:deleted");
  await pruneCommunityFoods(db, ["kept", "never seen"]);
  expect(await ids()).toEqual(["community:kept", "community:edited", "community:deleted"]);

  expect(await hasAnyCommunityFood(db)).toBe(true);
  await purgeCommunityFoods(db);
  expect(await ids()).toEqual(["community:edited"]);
  expect(await hasAnyCommunityFood(db)).toBe(false);
});

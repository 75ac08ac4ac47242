import { insertFoodLibraryRow } from "@/db/rows/insertRows";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import type { FoodLibraryRow } from "@/records/rows.types";
import {
  countDuplicateBarcodeGroups,
  deleteFoodLibraryItem,
  type FoodLibraryInput,
  fillMissingFoodBarcode,
  getDeletedFoodLibrary,
  getDuplicateBarcodeRowIds,
  getFoodBarcodesByName,
  getFoodLibrary,
  getFoodLibraryItem,
  getFoodLibraryItemByBarcode,
  getFoodLibraryItemsByName,
  getOtherFoodLibraryItemByBarcode,
  saveScannedFood,
  updateFoodLibraryItem,
  upsertFoodLibraryItem,
} from "./foodLibrary";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
});

const code = "5901234123457";
const otherCode = "4006381333931";

const input = (food: Partial<FoodLibraryInput>): FoodLibraryInput => ({
  name: "Rye bread",
  kcal_per_100: 240.25,
  protein_per_100: 6,
  fat_per_100: 1.5,
  carbs_per_100: 48,
  fiber_per_100: 7,
  ...food,
});

/** Stored rows get their times in the order in which they are added. */
let minute = 10;
async function store(id: string, food: Partial<FoodLibraryRow> = {}) {
  const created_at = `2026-03-01T00:${minute++}:00.000Z`;
  const row = { ...input({}), id, source: "user", created_at } as const;
  await insertFoodLibraryRow(db, { ...row, ...food });
}

const ids = (rows: { id: string }[]) => rows.map(({ id }) => id);
const all = () => db.all<FoodLibraryRow>("SELECT * FROM food_library ORDER BY created_at");

describe("saving a food", () => {
  test("a new one is rounded", async () => {
    const food = input({ name: " Rye bread ", barcode: "0-36000 29145 2", serving_weight: 35 });
    const id = await upsertFoodLibraryItem(db, food);
    expect(await all()).toMatchObject([
      {
        id,
        name: "Rye bread",
        kcal_per_100: 240.3,
        barcode: "0036000291452",
        serving_weight: 35,
        source: "user",
      },
    ]);
    expect((await getFoodLibraryItemByBarcode(db, "036000291452"))?.id).toBe(id);
  });

  test("one without a name is not saved", async () => {
    expect(await upsertFoodLibraryItem(db, input({ name: "  " }))).toBeNull();
    expect(await all()).toEqual([]);
  });

  test.each<{
    name: string;
    stored: Partial<FoodLibraryRow>;
    saved: Partial<FoodLibraryInput>;
    becomes: Partial<FoodLibraryRow> | "another food";
  }>([
    {
      name: "a scan with the code becomes the user's food",
      stored: { source: "scan", barcode: code, name: "Chleb", serving_weight: 30 },
      saved: { barcode: code },
      becomes: { name: "Rye bread", kcal_per_100: 240.25, serving_weight: 30, source: "user" },
    },
    {
      name: "a community food with the code takes a new serving",
      stored: { source: "community", barcode: code, name: "Chleb" },
      saved: { barcode: code, serving_weight: 50 },
      becomes: { name: "Rye bread", serving_weight: 50, source: "user" },
    },
    {
      name: "a built-in food of the name stays built in",
      stored: { source: "seed", name: "RYE bread" },
      saved: { serving_weight: 50 },
      becomes: { name: "RYE bread", kcal_per_100: 240.25, serving_weight: null, source: "seed" },
    },
    {
      name: "a built-in food that gets a code becomes the user's",
      stored: { source: "seed" },
      saved: { barcode: code },
      becomes: { barcode: code, source: "user" },
    },
    {
      name: "a food of the name keeps its code",
      stored: { barcode: code },
      saved: { barcode: "no digits" },
      becomes: { barcode: code, kcal_per_100: 240.25 },
    },
    {
      name: "another code makes another food",
      stored: { barcode: code },
      saved: { barcode: otherCode },
      becomes: "another food",
    },
    {
      name: "a scan is not found by name",
      stored: { source: "scan", barcode: code },
      saved: {},
      becomes: "another food",
    },
  ])("$name", async ({ stored, saved, becomes }) => {
    await store("stored", { kcal_per_100: 100, ...stored });
    const id = await upsertFoodLibraryItem(db, input(saved));
    const rows = await all();
    if (becomes === "another food") {
      expect(rows).toMatchObject([
        { id: "stored", kcal_per_100: 100 },
        { id, source: "user" },
      ]);
    } else {
      expect(rows).toMatchObject([{ id: "stored", ...becomes }]);
      expect(id).toBe("stored");
    }
  });

  test("the row to overwrite is taken only if it has the name", async () => {
    for (const id of ["oldest", "chosen", "deleted"]) await store(id);
    await store("renamed", { name: "Bread" });
    await store("scan", { source: "scan" });
    await deleteFoodLibraryItem(db, "deleted");
    const save = (overwriteId: string) => upsertFoodLibraryItem(db, input({}), overwriteId);
    expect(await save("chosen")).toBe("chosen");
    for (const id of ["deleted", "renamed", "scan", "unknown"])
      expect(await save(id)).toBe("oldest");
  });

  test("foods saved at the same time under one name share a row", async () => {
    const saves = [1, 2, 3].map(() => upsertFoodLibraryItem(db, input({})));
    expect(new Set(await Promise.all(saves)).size).toBe(1);
  });
});

test("a scanned product is remembered once and listed nowhere", async () => {
  const { barcode: _, ...product } = input({});
  const scan = (name: string, barcode: string | null) =>
    saveScannedFood(db, { ...product, name, barcode, servingWeight: 40 });
  await Promise.all([scan("Bread", code), scan("Roll", code), scan(" ", otherCode), scan("x", "")]);
  expect(await all()).toMatchObject([
    { name: "Bread", source: "scan", barcode: code, serving_weight: 40 },
  ]);
  expect(await getFoodLibrary(db)).toEqual([]);
  expect(await getFoodLibrary(db, "scan")).toHaveLength(1);
  expect(await getFoodLibraryItemsByName(db, "Bread")).toEqual([]);
});

test("a code is given to the food of the name that lacks one, unless it is taken", async () => {
  await store("without", { source: "seed" });
  await store("with", { barcode: otherCode });
  await store("scan", { source: "scan" });
  const codes = async () => (await all()).map(({ barcode }) => barcode);
  await fillMissingFoodBarcode(db, "Rye bread", otherCode);
  await fillMissingFoodBarcode(db, "Rye bread", "none");
  expect(await codes()).toEqual([null, otherCode, null]);

  await fillMissingFoodBarcode(db, " rye BREAD ", code);
  expect(await codes()).toEqual([code, otherCode, null]);
  expect((await getFoodLibraryItem(db, "without"))?.source).toBe("user");
});

test("two foods never get one code", async () => {
  for (const id of ["one", "other"]) await store(id);
  await fillMissingFoodBarcode(db, "Rye bread", code);
  expect((await all()).map(({ barcode }) => barcode)).toEqual([null, null]);
});

test("an edited food becomes the user's; its code changes only when it is given", async () => {
  await store("bread", { source: "community", barcode: code });
  const edit = async (...barcode: [] | [string | null]) => {
    await updateFoodLibraryItem(db, "bread", input({ name: " Roll ", barcode: "7" }), ...barcode);
    return getFoodLibraryItem(db, "bread");
  };
  const edited = { name: "Roll", kcal_per_100: 240.25, source: "user" };
  expect(await edit()).toMatchObject({ ...edited, barcode: code });
  expect(await edit("036000291452")).toMatchObject({ barcode: "0036000291452" });
  expect(await edit("none")).toMatchObject({ barcode: null });
});

describe("finding foods", () => {
  beforeEach(async () => {
    await store("seed", { source: "seed", barcode: code, name: "Żurek" });
    await store("community", { source: "community", barcode: code, name: "apple" });
    await store("scan", { source: "scan", barcode: code });
    await store("old", { barcode: code, name: "Bread" });
    await store("new", { barcode: code, name: "BREAD" });
    await store("single", { barcode: otherCode, name: "Żurek" });
  });

  test("by code, the user's own and the oldest first", async () => {
    const found: (string | undefined)[] = [];
    for (let next = await find(); next; next = await find()) {
      found.push(next.id);
      await deleteFoodLibraryItem(db, next.id);
    }
    expect(found).toEqual(["old", "new", "scan", "community", "seed"]);
    expect(ids(await getDeletedFoodLibrary(db)).sort()).toEqual(["new", "old", "scan"]);
    expect(await getFoodLibraryItemByBarcode(db, "none")).toBeNull();

    function find() {
      return getFoodLibraryItemByBarcode(db, code);
    }
  });

  test("by name", async () => {
    expect(ids(await getFoodLibrary(db))).toEqual(["community", "old", "new", "seed", "single"]);
    expect(ids(await getFoodLibrary(db, "seed"))).toEqual(["seed"]);
    expect(ids(await getFoodLibraryItemsByName(db, " bread"))).toEqual(["old", "new"]);
    expect(ids(await getFoodLibraryItemsByName(db, "żurek"))).toEqual(["single", "seed"]);
  });

  test("codes of names", async () => {
    await store("oldest without a code", { name: "Roll" });
    await store("roll", { name: "roll", barcode: otherCode });
    const codes = await getFoodBarcodesByName(db, ["ŻUREK", "ROLL ", "Rye bread", "none", " "]);
    expect(Object.fromEntries(codes)).toEqual({ żurek: otherCode, roll: otherCode });
    expect((await getFoodBarcodesByName(db, [" "])).size).toBe(0);
  });

  test("with a code that another one has", async () => {
    expect((await getOtherFoodLibraryItemByBarcode(db, code, "old"))?.id).toBe("new");
    expect(await getOtherFoodLibraryItemByBarcode(db, otherCode, "single")).toBeNull();
    expect(await getDuplicateBarcodeRowIds(db)).toEqual(["old", "new"]);
    expect(await countDuplicateBarcodeGroups(db)).toBe(1);
    await deleteFoodLibraryItem(db, "old");
    expect(await getDuplicateBarcodeRowIds(db)).toEqual(["new"]);
    await deleteFoodLibraryItem(db, "scan");
    expect(await getDuplicateBarcodeRowIds(db)).toEqual([]);
    expect(await countDuplicateBarcodeGroups(db)).toBe(0);
  });
});

import * as configFiles from "@/cloud/configFiles";
import { getFoodLibraryItem } from "@/db/tables/foodLibrary";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import { files } from "@/platform/files/files";
import { useWhatsNewStore } from "@/shell/updates/useWhatsNewStore";
import { fetchRemoteSystemFoods } from "./fetchRemoteSystemFoods";
import { validateSystemFoods } from "./remoteSystemFoods";
import { syncSystemFoods } from "./syncSystemFoods";

const cress = {
  en: "Garden cress",
  pl: "Rzeżucha",
  category: "",
  kcal: 32,
  fat: 0.7,
  carbs: 4.4,
  protein: 2.6,
  fiber: 1.1,
};

const list = jest.spyOn(configFiles, "listConfigFiles");
const download = jest.spyOn(configFiles, "downloadJson");
const file = (id: string, name = "system-foods.json", sizeBytes = 1_000_000) => ({
  id,
  name,
  updatedAt: "",
  sizeBytes,
});

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  useWhatsNewStore.setState({ systemFoodsStamp: "", remoteSystemFoodsStamp: null });
  await files.remove("documents", "system-foods-cache");
  jest.spyOn(console, "warn").mockImplementation();
  download.mockReset().mockResolvedValue([cress]);
});

const nameOf = async (id: string) => (await getFoodLibraryItem(db, id))?.name;

test("a published list takes the place of the built-in one, for as long as the phone has it", async () => {
  list.mockResolvedValue([file("0", "en.json"), file("2"), file("1")]);
  expect(await fetchRemoteSystemFoods(db)).toEqual({ status: "updated", count: 1 });
  expect(download).toHaveBeenCalledWith(file("2"), 1_000_000);
  expect(await fetchRemoteSystemFoods(db)).toEqual({ status: "latest" });
  expect(download).toHaveBeenCalledTimes(1);
  await syncSystemFoods(db, "pl");
  expect(await nameOf("seed:garden cress")).toBe("Rzeżucha");
  expect(await nameOf("seed:apple")).toBeUndefined();

  await files.remove("documents", "system-foods-cache");
  await syncSystemFoods(db, "en");
  expect(await nameOf("seed:apple")).toBe("Apple");
  expect(await fetchRemoteSystemFoods(db)).toEqual({ status: "updated", count: 1 });
  expect(await nameOf("seed:garden cress")).toBe("Garden cress");
});

test("a list that can't be had or is damaged changes nothing", async () => {
  await syncSystemFoods(db, "en");
  list.mockResolvedValueOnce([file("0", "en.json")]);
  expect(await fetchRemoteSystemFoods(db)).toEqual({ status: "none" });

  list.mockRejectedValueOnce(new Error("offline"));
  expect(await fetchRemoteSystemFoods(db)).toEqual({ status: "error" });
  list.mockResolvedValueOnce([file("1", undefined, 1_000_001)]);
  expect(await fetchRemoteSystemFoods(db)).toEqual({ status: "error" });
  expect(download).not.toHaveBeenCalled();

  list.mockResolvedValue([file("1")]);
  download.mockResolvedValueOnce([cress, { ...cress, kcal: "32" }]);
  expect(await fetchRemoteSystemFoods(db)).toEqual({ status: "error" });
  expect(await nameOf("seed:apple")).toBe("Apple");
  expect(useWhatsNewStore.getState().remoteSystemFoodsStamp).toBeNull();
});

test.each([
  [{ en: "x".repeat(80), kcal: 1000, fat: 100, brand: null, more: 1 }, true],
  [{ en: "x".repeat(81) }, false],
  [{ pl: "  " }, false],
  [{ kcal: 1000.1 }, false],
  [{ fiber: -1 }, false],
  [{ category: undefined }, false],
  [{ brand: 5 }, false],
])("a food with %j is taken: %s", (fields, expected) => {
  expect(validateSystemFoods([{ ...cress, ...fields }]) !== null).toBe(expected);
});

test("a list has from one to 5000 foods", () => {
  for (const [wrong] of [[[]], [Array(5001).fill(cress)], [[null]], [{ 0: cress }]]) {
    expect(validateSystemFoods(wrong)).toBeNull();
  }
  expect(validateSystemFoods(Array(5000).fill(cress))).toHaveLength(5000);
});

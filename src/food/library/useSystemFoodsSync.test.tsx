import { act, renderHook, waitFor } from "@testing-library/react-native";
import {
  deleteFoodLibraryItem,
  getFoodLibraryItem,
  updateFoodLibraryItem,
} from "@/db/tables/foodLibrary";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { changeLanguage } from "@/i18n/i18n";
import type { Database } from "@/platform/database/database.types";
import { useWhatsNewStore } from "@/shell/updates/useWhatsNewStore";
import { syncSystemFoods } from "./syncSystemFoods";
import { useSystemFoodsSync } from "./useSystemFoodsSync";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
});

const nameOf = async (id: string) => (await getFoodLibraryItem(db, id))?.name;
const stamp = () => useWhatsNewStore.getState().systemFoodsStamp;

test("the built-in foods follow the language, also back, and leave the user's own alone", async () => {
  // What an older database had taken in says nothing about this one.
  useWhatsNewStore.getState().setSystemFoodsStamp("bundled:1:en");
  const start = ({ isReady }: { isReady: boolean }) => useSystemFoodsSync(db, isReady);
  const { rerender } = renderHook(start, {
    initialProps: { isReady: false },
  });
  await act(async () => {});
  expect(await nameOf("seed:apple")).toBeUndefined();

  rerender({ isReady: true });
  await waitFor(async () => expect(await nameOf("seed:apple")).toBe("Apple"));
  const pear = await getFoodLibraryItem(db, "seed:pear");
  if (pear) await updateFoodLibraryItem(db, pear.id, { ...pear, name: "Pear from the garden" });
  await deleteFoodLibraryItem(db, "seed:banana");

  for (const [language, name] of [
    ["pl", "Jabłko"],
    ["en", "Apple"],
  ] as const) {
    await act(() => changeLanguage(language));
    await waitFor(async () => expect(await nameOf("seed:apple")).toBe(name));
    expect(stamp()).toBe(`bundled:1:${language}`);
  }
  expect(await nameOf("seed:pear")).toBe("Pear from the garden");
  expect(await nameOf("seed:banana")).toBeUndefined();
});

test("a list that couldn't be written is written the next time", async () => {
  useWhatsNewStore.getState().setSystemFoodsStamp("");
  await db.exec("ALTER TABLE food_library RENAME TO hidden");
  const failing = syncSystemFoods(db, "en");
  const following = syncSystemFoods(db, "pl");
  await expect(failing).rejects.toThrow();
  await expect(following).rejects.toThrow();
  expect(stamp()).toBe("");
  await db.exec("ALTER TABLE hidden RENAME TO food_library");
  await syncSystemFoods(db, "pl");
  expect(await nameOf("seed:apple")).toBe("Jabłko");
});

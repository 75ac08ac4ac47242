import { insertFoodLibraryRows } from "@/db/rows/insertRows";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useNotificationStore } from "@/notifications/center/useNotificationStore";
import { checkDuplicatesAfterSync } from "./checkDuplicatesAfterSync";
import { useSyncStore } from "./useSyncStore";

test("the user hears of shared barcodes when their number has changed", async () => {
  const db = await openAppDatabase();
  await Promise.all([useSyncStore.restored, useNotificationStore.restored]);
  const checkWith = async (duplicateCount: number) => {
    await db.exec("DELETE FROM food_library");
    const foods = Array.from({ length: 2 * duplicateCount }, (_, n) => ({
      id: `${n}`,
      name: `Food ${n}`,
      kcal_per_100: 1,
      source: "user" as const,
      created_at: "",
      barcode: `${n >> 1}`,
    }));
    await insertFoodLibraryRows(db, foods);
    return checkDuplicatesAfterSync(db);
  };
  const told = [];
  for (const count of [0, 2, 2, 3, 0, 3]) told.push(await checkWith(count));
  expect(told).toEqual([null, 2, null, 3, null, 3]);
  expect(useNotificationStore.getState().entries).toHaveLength(3);
});

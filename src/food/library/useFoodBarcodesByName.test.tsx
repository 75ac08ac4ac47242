import { act, renderHook, waitFor } from "@testing-library/react-native";
import { insertFoodLibraryRow } from "@/db/rows/insertRows";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import type { Database } from "@/platform/database/database.types";
import { useFoodBarcodeByName, useFoodBarcodesByName } from "./useFoodBarcodesByName";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  for (const [name, barcode] of Object.entries({ Żurek: "5901234123457", Tea: null })) {
    const food = { id: name, name, barcode, kcal_per_100: 1, source: "user" } as const;
    await insertFoodLibraryRow(db, { ...food, created_at: "" });
  }
});

test("a food never shows the barcode of the one before it", async () => {
  const shown: unknown[] = [];
  const { rerender } = renderHook(
    ({ name }: { name: string }) => {
      shown.push([name, useFoodBarcodeByName(name)]);
    },
    { wrapper: withDatabase(db), initialProps: { name: "Żurek " } },
  );
  const soup = ["Żurek ", { barcode: "5901234123457", settled: true }];
  await waitFor(() => expect(shown.at(-1)).toEqual(soup));
  rerender({ name: "Tea" });
  await waitFor(() => expect(shown.at(-1)).toEqual(["Tea", { barcode: null, settled: true }]));
  expect(shown).toEqual([
    ["Żurek ", { barcode: null, settled: false }],
    soup,
    ["Tea", { barcode: null, settled: false }],
    ["Tea", { barcode: null, settled: true }],
  ]);
});

test("a barcode stays while another food is added to the list", async () => {
  const counts: number[] = [];
  const { rerender } = renderHook(
    ({ names }: { names: string[] }) => {
      counts.push(useFoodBarcodesByName(names).size);
    },
    { wrapper: withDatabase(db), initialProps: { names: ["żurek"] } },
  );
  await waitFor(() => expect(counts.at(-1)).toBe(1));
  counts.length = 0;
  rerender({ names: ["żurek", "Tea"] });
  await act(() => new Promise(setImmediate));
  expect(new Set(counts)).toEqual(new Set([1]));
});

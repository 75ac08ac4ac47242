import "@/ui/testing/nativeLibraries";
import { renderHook, waitFor } from "@testing-library/react-native";
import { insertFoodLibraryRow } from "@/db/rows/insertRows";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useFoodBarcodeByName } from "./useFoodBarcodesByName";

test("a food never shows the barcode of the one before it", async () => {
  const db = await openAppDatabase();
  for (const [name, barcode] of Object.entries({ Żurek: "5901234123457", Tea: null })) {
    const food = { id: name, name, barcode, kcal_per_100: 1, source: "user" } as const;
    await insertFoodLibraryRow(db, { ...food, created_at: "" });
  }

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

import { act, renderHook } from "@testing-library/react-native";
import { insertFoodLibraryRow } from "@/db/rows/insertRows";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import type { FoodLibraryRow } from "@/records/rows.types";
import { type LibraryOfferItem, useLibraryDiffOffer } from "./useLibraryDiffOffer";

const foods: Partial<FoodLibraryRow>[] = [
  { id: "apple", name: "Apple", kcal_per_100: 52.35 },
  { id: "oats", name: "Oats", kcal_per_100: 370, barcode: "1" },
  { id: "milk", name: "Milk", kcal_per_100: 60 },
  { id: "hidden", name: "Rice", kcal_per_100: 130, barcode: "2", source: "scan" },
  { id: "scanned", name: "Green tea", barcode: "4", source: "scan" },
  { id: "tea", name: "Tea", kcal_per_100: 1, barcode: "4", source: "community" },
];

const item = (name: string, kcal: number, barcode?: string): LibraryOfferItem => ({
  name,
  barcode,
  per100: { kcal, protein: 0, fat: 0, carbs: 0, fiber: 0 },
});

async function openOffer() {
  jest.useFakeTimers();
  const db = await openAppDatabase();
  for (const food of foods) {
    const row = { id: "", name: "", kcal_per_100: 0, created_at: "", source: "user", ...food };
    await insertFoodLibraryRow(db, row as Parameters<typeof insertFoodLibraryRow>[1]);
  }
  const { result } = renderHook(useLibraryDiffOffer, { wrapper: withDatabase(db) });
  const press = (button: "update" | "keep" | "cancel") =>
    act(async () => {
      result.current.sheet[button]();
      result.current.sheet[button]();
      await jest.advanceTimersByTimeAsync(300);
    });
  const ask = async (...args: Parameters<typeof result.current.ask>) => {
    const answer = result.current.ask(...args);
    await act(() => jest.advanceTimersByTimeAsync(0));
    return { answer };
  };
  return { result, press, ask };
}

test("asks about one food after the other, whatever is tapped twice", async () => {
  const { result, press, ask } = await openOffer();
  const items = [
    item("apple ", 50),
    item("APPLE", 40),
    item("Oat flakes", 380, "1"),
    item("Milk", 64),
  ];
  const { answer } = await ask(items);
  expect(await result.current.ask(items)).toBeNull();

  expect(result.current.sheet).toMatchObject({ open: true, name: "Apple" });
  await press("update");
  expect(result.current.sheet.name).toBe("Oats");
  await press("keep");
  await press("update");
  expect(await answer).toEqual({
    update: new Map([
      ["apple", "apple"],
      ["milk", "milk"],
    ]),
    keep: new Set(["oat flakes"]),
  });
  expect(result.current.sheet).toMatchObject({ open: false, name: "Milk" });

  const cancelled = await ask(items);
  await press("keep");
  await press("cancel");
  expect(await cancelled.answer).toBeNull();
  expect(result.current.sheet.open).toBe(false);
});

test("asks nothing about foods that are the same, new, scanned, settled or another product", async () => {
  const { ask } = await openOffer();
  const { answer } = await ask(
    [
      item("Apple", 52.4),
      item("Bread", 250),
      item("Rice", 350, "2"),
      item("Milk", 1),
      item("Oats", 1, "3"),
      item("Tea", 1, "4"),
    ],
    new Set(["milk"]),
  );
  expect(await answer).toEqual({ update: new Map(), keep: new Set(["apple", "milk", "tea"]) });

  const loggedApple = { ...item("Apple", 52.5), pieceWeight: 200 };
  const { answer: answerForLogged } = await ask([loggedApple]);
  expect(await answerForLogged).toEqual({ update: new Map(), keep: new Set(["apple"]) });
});

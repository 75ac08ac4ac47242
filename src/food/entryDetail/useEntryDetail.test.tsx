import { act, renderHook } from "@testing-library/react-native";
import { insertFoodLibraryRow } from "@/db/rows/insertRows";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import type { EntryDetailRouteParams } from "@/food/rows/buildEntryDetailRoute";
import type { Database } from "@/platform/database/database.types";
import { shiftDay, todayISO } from "@/values/dates";
import { useEntryDetail } from "./useEntryDetail";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
});

/** What the link says is older than what is stored. */
const link = {
  name: "Old name",
  kcal: "1",
  quantity: "1",
  editRoute: "/add-entry?id=old",
  addToLogRoute: "/add-entry?food=old",
};

async function show(params: EntryDetailRouteParams) {
  const { result } = renderHook(() => useEntryDetail({ ...link, ...params }), {
    wrapper: withDatabase(db),
  });
  for (let round = 0; round < 3; round++) await act(() => new Promise(setImmediate));
  return result.current;
}

test("a food of the library is shown, edited and logged as it is now", async () => {
  const created_at = "2024-03-05T08:00:00.000Z";
  const rice = { id: "rice", name: "Rice", kcal_per_100: 130, barcode: "5901234123457" };
  await insertFoodLibraryRow(db, { ...rice, source: "user", created_at });
  const detail = await show({ id: "rice", deleteKind: "library" });
  expect(detail).toMatchObject({
    food_name: "Rice",
    kcal: 130,
    quantity: 100,
    barcode: "5901234123457",
    canChange: true,
    archived: false,
  });
  expect(detail.editRoute).toMatch(/^\/add-entry\?libraryId=rice&food=Rice&weight=100&kcal=130&/);
  expect(detail.addToLogRoute).toMatch(/^\/add-entry\?food=Rice&weight=100&kcal=130&.*locked=1$/);
});

test.each([
  ["of the last two weeks", { date: shiftDay(todayISO(), -14) }, "edited and deleted"],
  ["before them", { date: shiftDay(todayISO(), -15) }, "archived"],
  ["that is deleted", { date: todayISO(), deleted_at: "2024-03-05" }, ""],
  ["that nobody logged", { date: todayISO(), source: "auto_buffer" } as const, "deleted"],
])("an entry %s", async (_, entry, expected) => {
  await addEntry(db, { id: "e", food_name: "Soup", ...entry });
  const { food_name, editRoute, canChange, archived } = await show({ id: "e" });
  expect(food_name).toBe("Soup");
  const allowed = [editRoute && "edited", canChange && "deleted", archived && "archived"];
  expect(allowed.filter(Boolean).join(" and ")).toBe(expected);
});

test.each([
  ["exactly as 100 g of it", "per100", 18.5, "kcal=370&mode=per100"],
  ["as the same portion", "portion", 18.5, "kcal=18&mode=portion"],
  ["with the values that were corrected since", "portion", 18, "kcal=370&mode=per100"],
] as const)("a food is logged again %s", async (_, macro_mode, kcal, expected) => {
  const oats = { id: "oats", name: "Oats", kcal_per_100: 370, created_at: "2024" };
  await insertFoodLibraryRow(db, { ...oats, source: "user" });
  const entry = { food_name: "Oats", quantity: 5, kcal, macro_mode, food_id: "oats" };
  await addEntry(db, { ...entry, id: "e" });
  const addToLogRoute = `/add-entry?food=Oats&weight=5&kcal=18&mode=${macro_mode}&locked=1`;
  const detail = await show({ id: "e", addToLogRoute });
  expect(detail.addToLogRoute).toContain(`/add-entry?food=Oats&weight=5&${expected}&locked=1`);
});

test("an entry whose food was deleted has the barcode of another one with its name", async () => {
  const oats = { name: "Oats", kcal_per_100: 370, barcode: "5901234123457", created_at: "2024" };
  await insertFoodLibraryRow(db, { ...oats, id: "oats", source: "user" });
  await addEntry(db, { id: "e", food_name: "Oats", food_id: "a duplicate" });
  expect(await show({ id: "e" })).toMatchObject({ barcode: oats.barcode, barcodeSettled: true });
});

test("a link from elsewhere leads to the food editor alone", async () => {
  const elsewhere = "https://example.com/add-entry?";
  const detail = await show({ editRoute: elsewhere, addToLogRoute: elsewhere });
  expect([detail.editRoute, detail.addToLogRoute]).toEqual([undefined, undefined]);
  expect(detail).toMatchObject({ food_name: "Old name", kcal: 1 });
});

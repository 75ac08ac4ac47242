import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { router } from "expo-router";
import { getDayEntries, insertEntry } from "@/db/tables/entries";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import "@/i18n/i18n";
import type { Database } from "@/platform/database/database.types";
import { useConfirmStore } from "@/ui/overlays/confirm";
import { swipeRow } from "@/ui/testing/swipeRow";
import { SwipeableEntryRow, type SwipeableEntryRowProps } from "./SwipeableEntryRow";

const push = jest.spyOn(router, "push").mockImplementation();
const noop = () => {};

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  push.mockClear();
});

const rowOf = (props: Partial<SwipeableEntryRowProps>) => (
  <SwipeableEntryRow id="1" name="Ham & eggs" kcal={300.5} {...props} />
);
const draw = (props: Partial<SwipeableEntryRowProps>) =>
  render(rowOf(props), { wrapper: withDatabase(db) });
const row = () => screen.getByRole("button", { name: /eggs/ });
const actions = () => {
  const offered: { label: string }[] = row().props.accessibilityActions ?? [];
  return offered.map(({ label }) => label);
};

test.each<[string, Partial<SwipeableEntryRowProps>, string[]]>([
  ["plain", { editRoute: "/edit" }, ["Delete", "Edit"]],
  ["read-only", { editRoute: "/edit", readOnly: true, onApply: noop }, ["Add to log"]],
  ["locked", { editRoute: "/edit", locked: true, onApply: noop }, []],
  [
    "in the basket",
    { onAddToSimBasket: noop, inSimBasket: true, onToggleActive: noop, active: true },
    ["Delete", "Remove from simulation", "Park"],
  ],
])("the actions of a row that is %s", (_, props, labels) => {
  draw(props);
  expect(actions()).toEqual(labels);
});

test("a screen reader tells apart what only colours do", () => {
  draw({ quantity: 50, pieces: 2, fat: 1.4, carbs: 30, protein: 7, fiber: 0 });
  screen.getByLabelText("×2, 50 g, Fat 1g, Carbs 30g, Protein 7g, Fiber 0g");
});

test("a tap opens the details with what the row knows", () => {
  const link = { editRoute: "/edit?id=1", quantity: 0, pieces: 1, fat: 1.25, tagId: null };
  const { rerender } = draw({ ...link, detailBasketActions: true });
  fireEvent.press(row());
  rerender(rowOf({}));
  fireEvent.press(row());
  expect(push.mock.calls).toEqual([
    [
      "/entry-detail?id=1&name=Ham%20%26%20eggs&kcal=300.5&editRoute=%2Fedit%3Fid%3D1" +
        "&quantity=0&fat=1.25&basketActions=1",
    ],
  ]);
});

test("an entry is deleted once that is confirmed", async () => {
  const amounts = { quantity: 100, kcal: 300, protein_g: 0, fat_g: 0, carbs_g: 0 };
  await insertEntry(db, { id: "1", date: "2026-03-01", food_name: "Ham", ...amounts });
  draw({});
  const answer = (isSure: boolean) => act(async () => useConfirmStore.getState()._settle(isSure));
  await swipeRow(88);
  await answer(false);
  expect(await getDayEntries(db, "2026-03-01")).toHaveLength(1);
  await swipeRow(88);
  await answer(true);
  expect(await getDayEntries(db, "2026-03-01")).toEqual([]);
});

test("a row that a list reuses for another food isn't open any more", async () => {
  const { rerender } = draw({ editRoute: "/edit", onIncrement: noop });
  await swipeRow(-132);
  const isOpen = () => screen.queryByRole("button", { name: "One more piece" }) !== null;
  expect(isOpen()).toBe(true);
  rerender(rowOf({ id: "2", editRoute: "/edit", onIncrement: noop }));
  expect(isOpen()).toBe(false);
});

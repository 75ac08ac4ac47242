import "@/i18n/i18n";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { getMealTags } from "@/db/tables/mealTags";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { seedMealTags } from "@/db/upgrade/seedMealTags";
import type { Database } from "@/platform/database/database.types";
import { useConfirmStore } from "@/ui/overlays/confirm";
import { ManageTagsScreen } from "./ManageTagsScreen";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  await seedMealTags(db);
  render(<ManageTagsScreen />, { wrapper: withDatabase(db) });
  await act(async () => {});
});

const field = () => screen.getByPlaceholderText("e.g. Night at pub");
const submit = async (name: string) => {
  fireEvent.changeText(field(), name);
  await act(async () => {
    fireEvent(field(), "submitEditing");
    fireEvent(field(), "submitEditing");
  });
};
const names = async () => (await getMealTags(db)).map(({ name }) => name);

test("tags are added until there are ten, each one once", async () => {
  for (const name of [" ", " Pub ", "2", "3", "4", "5"]) await submit(name);
  expect(await names()).toHaveLength(10);
  expect(await names()).toContain("Pub");
  await submit("6");
  expect(screen.getByText("Tag limit reached")).toBeOnTheScreen();
  expect(field().props.value).toBe("6");

  fireEvent.press(screen.getByRole("button", { name: "Edit: Pub" }));
  await submit("Bar");
  expect(await names()).toContain("Bar");
  expect(await names()).not.toContain("Pub");
});

test("a tag that is deleted while it is being renamed isn't renamed any more", async () => {
  fireEvent.press(screen.getByRole("button", { name: "Edit: Lunch" }));
  expect(field().props.value).toBe("Lunch");
  fireEvent.press(screen.getByRole("button", { name: "Delete: Lunch" }));
  await act(async () => useConfirmStore.getState()._settle(true));
  expect(field().props.value).toBe("");
  await submit("Brunch");
  expect(await names()).toEqual(["Breakfast", "Dinner", "Snack", "Dessert", "Brunch"]);
});

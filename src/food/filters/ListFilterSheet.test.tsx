import "@/i18n/i18n";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { deleteMealTag } from "@/db/tables/mealTags";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { seedMealTags } from "@/db/upgrade/seedMealTags";
import type { Database } from "@/platform/database/database.types";
import { NO_TAG_ID } from "@/values/noTagId";
import { selectActiveFilterCount } from "./countActiveFilters";
import { ListFilterSheet } from "./ListFilterSheet";
import { useDishFilterStore } from "./useDishFilterStore";

const store = useDishFilterStore.getState;
const press = (name: string) => fireEvent.press(screen.getByText(name));
const open = () => act(async () => store().openSheet());
const search = () => screen.getByPlaceholderText("Search dishes and ingredients");

const draw = async () => {
  render(<ListFilterSheet store={useDishFilterStore} />, { wrapper: withDatabase(db) });
  await act(async () => {});
};

let db: Database;
beforeEach(async () => {
  jest.useFakeTimers();
  db = await openAppDatabase();
  await seedMealTags(db);
  act(() => store().clear());
  await draw();
});
afterEach(() => act(() => jest.runOnlyPendingTimers()));

test("filters hold once they are applied", async () => {
  await open();
  fireEvent.changeText(search(), "egg");
  press("Calories");
  press("Ascending");
  press("Calories");
  await act(async () => store().closeSheet());
  expect(store().filters).toMatchObject({ query: "", sortKey: "newest" });

  await open();
  expect(search().props.value).toBe("");
  press("Tag");
  press("No tag");
  press("Apply");
  const applied = { sortKey: "tag", sortDir: "asc", tagIds: [NO_TAG_ID] };
  expect(store()).toMatchObject({ sheetOpen: false, filters: applied });
  expect(selectActiveFilterCount(store())).toBe(1);

  await open();
  press("Clear all");
  expect(store()).toMatchObject({ sheetOpen: false, filters: { sortKey: "newest", tagIds: [] } });
});

test("a deleted tag is unselected, and no other one before the tags are read", async () => {
  const tagIds = [NO_TAG_ID, "default-lunch", "default-dinner"];
  act(() => store().apply({ ...store().filters, tagIds }));
  await act(() => deleteMealTag(db, "default-lunch"));
  await draw();
  expect(store().filters.tagIds).toEqual([NO_TAG_ID, "default-dinner"]);

  await open();
  press("Breakfast");
  await act(() => deleteMealTag(db, "default-breakfast"));
  press("Apply");
  expect(store().filters.tagIds).toEqual([NO_TAG_ID, "default-dinner"]);
});

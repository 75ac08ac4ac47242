import { act, fireEvent, screen } from "@testing-library/react-native";
import { router } from "expo-router";
import "@/i18n/i18n";
import { deleteEntry, getEntryById } from "@/db/tables/entries";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import { openScreens } from "@/shell/testing/openScreens";
import { ActivityDetailScreen } from "../detail/ActivityDetailScreen";
import { AddActivityModal } from "./AddActivityModal";
import { activityEditRoute } from "./activityEditRoute";

let db: Database;

const settle = () => act(() => jest.advanceTimersByTimeAsync(0));

/** Opens the activity's form over its details. */
async function open(activity: { kcal: number; carbs_g: number }) {
  const row = { id: "a%20", food_name: "Run 5%", entry_type: "activity", ...activity } as const;
  db = await openAppDatabase();
  await addEntry(db, row);
  return openScreens(
    db,
    {
      history: () => null,
      "activity-detail": ActivityDetailScreen,
      "add-activity": AddActivityModal,
    },
    ["/history", "/activity-detail?id=a%2520", activityEditRoute(row)],
  );
}

const type = (label: string, text: string) => () =>
  fireEvent.changeText(screen.getByLabelText(label), text);
const press = (name: string) => () => fireEvent.press(screen.getByRole("button", { name }));

const full = { kcal: 600, carbs_g: 150 };
const partly = { kcal: 500, carbs_g: 37.5 };

test.each([
  ["a new name keeps the grams", partly, [type("Description", " Bike ")], ["Bike", 500, 37.5]],
  ["the grams follow the energy", full, [type("Burned (kcal)", "512,5")], ["Run 5%", 512.5, 128.1]],
  ["the grams follow the share", partly, [press("+5%")], ["Run 5%", 500, 43.8]],
  [
    "a share that is changed back keeps them",
    partly,
    [press("+5%"), press("-5%")],
    ["Run 5%", 500, 37.5],
  ],
  ["no carbohydrate stays none", { kcal: 500, carbs_g: 0 }, [], ["Run 5%", 500, 0]],
])("%s", async (_case, activity, steps, stored) => {
  const app = await open(activity);
  for (const step of steps) step();
  press("Save changes")();
  await settle();
  expect(app.getPathname()).toBe("/activity-detail");
  const { food_name, kcal, carbs_g } = (await getEntryById(db, "a%20")) ?? {};
  expect([food_name, kcal, carbs_g]).toEqual(stored);
});

test.each([
  ["Description", "  ", "Missing description"],
  ["Burned (kcal)", "0", "Enter a valid calorie amount"],
])("%s must not be %j", async (label, text, message) => {
  const app = await open(full);
  type(label, text)();
  press("Save changes")();
  await settle();
  expect(screen.getByText(message)).toBeTruthy();
  expect(app.getPathname()).toBe("/add-activity");
  expect(await getEntryById(db, "a%20")).toMatchObject({ food_name: "Run 5%", ...full });
});

test("the details of a deleted activity close, and nothing else does", async () => {
  const app = await open(full);
  await deleteEntry(db, "a%20");
  await act(async () => router.back());
  await settle();
  await settle();
  expect(app.getPathname()).toBe("/history");
});

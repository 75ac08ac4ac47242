import { act, fireEvent, screen } from "@testing-library/react-native";
import { DeviceEventEmitter } from "react-native";
import "@/i18n/i18n";
import { insertDish } from "@/db/tables/dishes";
import { upsertDraft } from "@/db/tables/drafts";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { mapPer100Columns } from "@/records/totals";
import { openScreens } from "@/shell/testing/openScreens";
import { AddDishModal } from "./AddDishModal";

test("the phone's back action leads step by step from an ingredient to its dish, and then away", async () => {
  const db = await openAppDatabase();
  const values = mapPer100Columns(() => 10);
  const lentils = { food_name: "Lentils", weight: 150, ...values, macro_mode: "per100" as const };
  await insertDish(db, "stew", "Stew", [{ ...lentils, pieces: null }], {});
  const app = await openScreens(db, { "add-dish": AddDishModal }, ["/add-dish?id=stew"]);
  const settle = () => act(() => jest.advanceTimersByTimeAsync(400));
  const goBack = async () => {
    act(() => DeviceEventEmitter.emit("hardwareBackPress"));
    await settle();
  };
  await settle();

  fireEvent.press(screen.getByRole("button", { name: /Lentils/ }));
  await settle();
  fireEvent.press(screen.getByRole("button", { name: "Next" }));
  await settle();
  screen.getByLabelText("Protein");
  await goBack();
  screen.getAllByLabelText("Weight (g)");
  await goBack();
  screen.getByRole("button", { name: /Lentils/ });
  await goBack();
  expect(app.getPathname()).toBe("/");
});

test("an older draft of a dish can be looked at before it takes the dish's place", async () => {
  const db = await openAppDatabase();
  await insertDish(db, "soup", "Soup", [], {});
  const payload = JSON.stringify({ name: "Broth", tagId: null, ingredients: [] });
  await upsertDraft(db, { kind: "dish", targetId: "soup", payload });
  await openScreens(db, { "add-dish": AddDishModal }, ["/add-dish?id=soup"]);
  const settle = () => act(() => jest.advanceTimersByTimeAsync(400));
  await settle();
  const nativeEvent = { actionName: "preview" };
  fireEvent(screen.getByText("You have unsaved edits"), "accessibilityAction", { nativeEvent });
  await settle();
  screen.getByText(/Soup → Broth/);
});

test("a piece in the list of ingredients has a short weight", async () => {
  const db = await openAppDatabase();
  const bread = { food_name: "Bread", weight: 100, ...mapPer100Columns(() => 10) };
  await insertDish(db, "toast", "Toast", [{ ...bread, macro_mode: "per100", pieces: 3 }]);
  await openScreens(db, { "add-dish": AddDishModal }, ["/add-dish?id=toast"]);
  await act(() => jest.advanceTimersByTimeAsync(400));
  screen.getByText(/×3 +· +33\.33 g +· +10 kcal/);
});

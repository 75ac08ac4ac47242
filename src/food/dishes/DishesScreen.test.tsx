import { screen } from "@testing-library/react-native";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import "@/i18n/i18n";
import { openScreens } from "@/shell/testing/openScreens";
import { DishesScreen } from "./DishesScreen";

test("dishes that can't be read are not missing", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  const db = await openAppDatabase();
  await db.exec("ALTER TABLE dishes RENAME TO hidden");
  await openScreens(db, { dishes: DishesScreen }, ["/dishes"]);
  expect(await screen.findByText("Try again")).toBeOnTheScreen();
  expect(screen.queryByText("No dishes yet")).toBeNull();
});

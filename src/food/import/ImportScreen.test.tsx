import "@/i18n/i18n";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { Slot } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { DeviceEventEmitter } from "react-native";
import * as resolving from "@/cloud/share/resolveShareId";
import { getBasketItems } from "@/db/tables/basketItems";
import { getDayEntries } from "@/db/tables/entries";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { SimulationSheet } from "@/food/basket/SimulationSheet";
import type { Database } from "@/platform/database/database.types";
import { ScreenStack } from "@/shell/ScreenStack";
import { DOUBLE_TAP_MS } from "@/ui/overlays/TouchShield";
import { toBase64Url } from "@/values/base64url";
import { shiftDay, todayISO } from "@/values/dates";
import { ImportScreen } from "./ImportScreen";

const resolve = jest.spyOn(resolving, "resolveShareId");

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
});

async function open(link: string) {
  const app = renderRouter(
    {
      _layout: () => (
        <>
          <ScreenStack />
          <SimulationSheet />
        </>
      ),
      "(tabs)/_layout": () => <Slot />,
      "(tabs)/index": () => null,
      import: ImportScreen,
    },
    { initialUrl: link, wrapper: withDatabase(db) },
  );
  await act(() => jest.advanceTimersByTimeAsync(0));
  return app;
}

const encode = (contents: object) =>
  toBase64Url(new TextEncoder().encode(JSON.stringify({ v: 1, ...contents })));
const soup = { food_name: "Soup", kcal: 180, protein_g: 6, fat_g: 4, carbs_g: 28, quantity: 300 };
const basket = encode({ items: [soup, { ...soup, food_name: "Bread", active: false, pieces: 3 }] });

const button = (name: string) => screen.getByRole("button", { name });
const press = async (name: string) => {
  await act(() => jest.advanceTimersByTimeAsync(DOUBLE_TAP_MS));
  await act(async () => {
    fireEvent.press(button(name));
    fireEvent.press(button(name));
  });
};
const paste = (text: string) =>
  fireEvent.changeText(screen.getByLabelText("Fenmora code or link"), text);

test("a basket is added as a whole, once, or not at all", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  const stored = async () =>
    (await getBasketItems(db, "simulation")).map((item) => [
      item.food_name,
      item.active,
      item.pieces,
    ]);
  await db.exec(`CREATE TRIGGER full BEFORE INSERT ON basket_items WHEN NEW.food_name = 'Bread'
    BEGIN SELECT RAISE(ABORT, 'disk full'); END`);
  const app = await open(`/import?type=basket&data=${basket}`);
  screen.getByText("Total: 360 kcal");
  await press("Add to my simulation basket");
  screen.getByText("Couldn't import this basket. Please try again.");
  expect(await stored()).toEqual([]);

  await db.exec("DROP TRIGGER full");
  await press("Got it");
  await press("Add to my simulation basket");
  expect(await stored()).toEqual([
    ["Soup", 1, null],
    ["Bread", 0, 3],
  ]);
  expect(useSimulationBasketStore.getState()).toMatchObject({
    sheetVisible: true,
    items: [{ active: true }, { active: false }],
  });
  expect(app.getPathname()).toBe("/");
});

test("a pasted short link leads to what was shared, or says why not", async () => {
  const link = `fenmora:///s/abcd1234#${"k".repeat(43)}`;
  const app = await open(`/import?date=${shiftDay(todayISO(), -100)}`);
  expect(button("Continue")).toBeDisabled();
  paste(link);
  resolve.mockResolvedValueOnce({ ok: false, reason: "expired" });
  await press("Continue");
  screen.getByText(/has expired/);
  await press("Got it");

  resolve.mockResolvedValueOnce({ ok: true, type: "entry", data: encode(soup) });
  await press("Continue");
  expect(resolve).toHaveBeenCalledTimes(2);
  act(() => DeviceEventEmitter.emit("hardwareBackPress"));
  expect(screen.getByLabelText("Fenmora code or link")).toHaveDisplayValue(link);

  resolve.mockResolvedValueOnce({ ok: true, type: "entry", data: encode(soup) });
  await press("Continue");
  await press("Log entry");
  // A day that is archived by now takes no entries.
  expect(await getDayEntries(db, todayISO())).toMatchObject([{ food_name: "Soup", kcal: 180 }]);
  expect(app.getPathname()).toBe("/");
});

test("a pasted short link of a basket opens it", async () => {
  const app = await open("/import");
  resolve.mockResolvedValueOnce({ ok: true, type: "basket", data: basket });
  paste("fenmora:///s/abcd1234");
  await press("Continue");
  expect(app.getPathnameWithParams()).toBe(`/import?type=basket&data=${basket}`);
  screen.getByText("2 items from someone's simulation basket.");
});

test("a damaged link can only be left", async () => {
  const app = await open(`/import?type=dish&data=${basket}`);
  screen.getByText("Invalid Link");
  await act(async () => fireEvent.press(button("OK")));
  expect(app.getPathname()).toBe("/");
});

import { act, fireEvent, screen } from "@testing-library/react-native";
import { router } from "expo-router";
import { Tabs } from "expo-router/js-tabs";
import { renderRouter } from "expo-router/testing-library";
import { TextInput } from "react-native";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { changeLanguage } from "@/i18n/i18n";
import { setAccountId } from "@/platform/accountId";
import { setAppState } from "@/platform/appState.memory";
import type { Database } from "@/platform/database/database.types";
import { pressShortcut, usePublishedShortcuts } from "@/platform/launcherShortcuts.memory";
import { ScreenStack } from "@/shell/ScreenStack";
import { Button } from "@/ui/Button";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { useStayWhileSaving } from "@/ui/forms/useStayWhileSaving";
import { QuickActionsHost } from "./QuickActionsHost";

const Screen = () => null;

let finishSaving: () => void;

function Form() {
  const { save, isSaving } = useSaveGuard(async () => {
    await new Promise<void>((resolve) => {
      finishSaving = resolve;
    });
    return router.back;
  });
  useStayWhileSaving(isSaving);
  return (
    <>
      <TextInput accessibilityLabel="Food" />
      <Button label="Save" onPress={() => save()} />
    </>
  );
}

const routes = {
  _layout: () => (
    <>
      <ScreenStack />
      <QuickActionsHost />
    </>
  ),
  "(tabs)/_layout": () => <Tabs />,
  "(tabs)/index": Screen,
  "(tabs)/dishes": Screen,
  "add-entry": Form,
  "add-weight": Screen,
};

let db: Database;
beforeEach(async () => {
  await changeLanguage("en");
  db = await openAppDatabase();
});

async function startApp() {
  const app = renderRouter(routes, { initialUrl: "/", wrapper: withDatabase(db) });
  await act(async () => jest.advanceTimersByTime(0));
  const stack = () => app.getRouterState()?.routes[0]?.state?.routes.map(({ name }) => name);
  return { ...app, stack };
}

async function press(...ids: string[]) {
  await act(async () => {
    ids.forEach(pressShortcut);
    jest.advanceTimersByTime(0);
  });
}

test("the icon offers what can be done now, in the user's language", async () => {
  await startApp();
  const offered = () => usePublishedShortcuts.getState().map(({ title }) => title);
  const always = ["Add Food", "Create Dish", "Log Dish", "Add Weight"];
  expect(offered()).toEqual(always);

  const connection = { intervals_icu_api_key: "key", intervals_icu_athlete_id: "i1" };
  await act(() => useProfileStore.getState().update(db, connection));
  expect(offered()).toEqual([...always, "Sync intervals.icu"]);
  await act(async () => setAccountId("ann"));
  expect(offered()).toEqual([...always, "Sync Now", "Sync intervals.icu"]);

  const log = jest.spyOn(console, "warn").mockImplementation();
  setAppState("background");
  await act(async () => {
    setAccountId(null);
    await changeLanguage("pl");
  });
  expect(offered()).toContain("Sync Now");
  await act(async () => setAppState("active"));
  expect(offered()).toEqual([
    "Dodaj produkt",
    "Utwórz danie",
    "Dodaj danie",
    "Dodaj pomiar wagi",
    "Synchronizuj intervals.icu",
  ]);
  expect(log).toHaveBeenCalled();
  log.mockRestore();
});

test("the shortcut that launched the app opens its screen once", async () => {
  pressShortcut("add-weight");
  const app = await startApp();
  expect(app.stack()).toEqual(["(tabs)", "add-weight"]);
  app.unmount();
  expect((await startApp()).stack()).toEqual(["(tabs)"]);
});

test("a shortcut returns to the screen that is open, with what was typed there", async () => {
  const app = await startApp();
  await press("add-food", "add-food", "from-another-version");
  fireEvent.changeText(screen.getByLabelText("Food"), "Oats");
  const field = screen.getByLabelText("Food");
  await press("add-weight");
  expect(app.stack()).toEqual(["(tabs)", "add-entry", "add-weight"]);
  await press("add-food");
  expect(app.stack()).toEqual(["(tabs)", "add-entry"]);
  expect(screen.getByLabelText("Food")).toBe(field);
  await press("log-dish");
  expect(app.stack()).toEqual(["(tabs)"]);
  expect(app.getPathname()).toBe("/dishes");
});

test("a shortcut waits for the form that is being saved, which would close its screen", async () => {
  const app = await startApp();
  await press("add-food");
  const field = screen.getByLabelText("Food");
  fireEvent.press(screen.getByText("Save"));
  await press("add-food");
  await act(async () => finishSaving());
  await act(async () => jest.advanceTimersByTime(0));
  expect(app.stack()).toEqual(["(tabs)", "add-entry"]);
  expect(screen.getByLabelText("Food")).not.toBe(field);
});

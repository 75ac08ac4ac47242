import type { keyValueStorage } from "@/platform/storage/keyValueStorage";
import { gestureActionRoute, type useGestureActionStore } from "./gestureActions";

test("the choice of an early version still leads to the same form", async () => {
  const state = { swipeLeftAction: "add-activity", profileLongPressAction: "add-activity" };
  await jest.isolateModulesAsync(async () => {
    const storage: typeof keyValueStorage =
      require("@/platform/storage/keyValueStorage").keyValueStorage;
    await storage.set("swipe-action-storage", JSON.stringify({ state, version: 0 }));
    const store: typeof useGestureActionStore = require("./gestureActions").useGestureActionStore;
    await store.restored;
    expect(store.getState()).toMatchObject({
      swipeLeftAction: "add-entry",
      plusLongPressAction: "add-entry",
      profileLongPressAction: "add-activity",
    });
  });
});

test.each([
  ["scan-barcode", "/add-entry?date=2024-05-01&scan=1"],
  ["settings", "/settings"],
  ["none", null],
  ["unknown", null],
])("the action %s leads to %s", (key, route) => {
  expect(gestureActionRoute(key, "2024-05-01")).toBe(route);
});

import type { LauncherShortcut, LauncherShortcuts } from "./launcherShortcuts.types";
import { keyValueStorage } from "./storage/keyValueStorage.memory";

interface Press {
  id: string;
  params?: object;
}

const shortcuts = ["a", "b", "c"].map(
  (id): LauncherShortcut => ({ id, title: id, icon: "qa_food" }),
);

/** A run of the app that a press, or none, has launched on a launcher with room for two shortcuts. */
async function startApp(initial?: Press) {
  const system = {
    initial,
    maxCount: 2,
    setItems: jest.fn(async (_items: readonly Press[]) => {}),
    addListener: jest.fn(),
  };
  let launcherShortcuts = {} as LauncherShortcuts;
  jest.isolateModules(() => {
    jest.doMock("expo-quick-actions", () => system);
    jest.doMock("./storage/keyValueStorage", () => ({ keyValueStorage }));
    ({ launcherShortcuts } = jest.requireActual("./launcherShortcuts"));
  });
  const heard: string[] = [];
  const listen = () => launcherShortcuts.onPress((id) => heard.push(id));
  const press = (id: string) => system.addListener.mock.calls[0]?.[0]({ id });
  const publish = async () => {
    await launcherShortcuts.publish(shortcuts);
    return system.setItems.mock.lastCall?.[0] ?? [];
  };
  await new Promise(setImmediate);
  return { heard, listen, press, publish };
}

test("each press is heard once, also when nobody listened yet or any more", async () => {
  const { heard, listen, press } = await startApp({ id: "first" });
  press("early");
  const stop = listen();
  expect(heard).toEqual(["first", "early"]);
  press("now");
  stop();
  press("late");
  expect(heard).toEqual(["first", "early", "now"]);
  listen();
  expect(heard).toEqual(["first", "early", "now", "late"]);
});

test("a list that is too long for the launcher loses its end", async () => {
  const { publish } = await startApp();
  expect(await publish()).toMatchObject(shortcuts.slice(0, 2));
});

test("a press that launched the app doesn't count again when the system restores the app", async () => {
  const [press] = await (await startApp()).publish();
  const launch = async () => {
    const app = await startApp(press);
    app.listen();
    return app;
  };
  // Before the first publishing, the next press on the icon would look the same.
  expect((await launch()).heard).toEqual(["a"]);
  const launched = await launch();
  expect(launched.heard).toEqual(["a"]);
  const [nextPress] = await launched.publish();
  expect((await launch()).heard).toEqual([]);

  const pressedAgain = await startApp(nextPress);
  pressedAgain.listen();
  expect(pressedAgain.heard).toEqual(["a"]);
});

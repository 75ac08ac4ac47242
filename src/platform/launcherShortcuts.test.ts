import type { LauncherShortcut } from "./launcherShortcuts.types";

const mockPackage = {
  initial: { id: "first" },
  maxCount: 2,
  setItems: jest.fn(async () => {}),
  addListener: jest.fn(),
};
jest.mock("expo-quick-actions", () => mockPackage);

const { launcherShortcuts } =
  jest.requireActual<typeof import("./launcherShortcuts")>("./launcherShortcuts");
const press = (id: string) => mockPackage.addListener.mock.calls[0]?.[0]({ id });

test("each press is heard once, also when nobody listened yet or any more", () => {
  const heard: string[] = [];
  const listen = () => launcherShortcuts.onPress((id) => heard.push(id));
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
  const shortcuts = ["a", "b", "c"].map(
    (id): LauncherShortcut => ({ id, title: id, icon: "qa_food" }),
  );
  await launcherShortcuts.publish(shortcuts);
  expect(mockPackage.setItems).toHaveBeenCalledWith(shortcuts.slice(0, 2));
});

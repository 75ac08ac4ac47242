import { act, fireEvent, render, screen, userEvent } from "@testing-library/react-native";
import { router } from "expo-router";
import { DatabaseContext } from "@/db/live/DatabaseProvider";
import { createPlan } from "@/db/tables/trainingPlans";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useUIStore } from "@/diet/day/useUIStore";
import "@/i18n/i18n";
import type { Database } from "@/platform/database/database.types";
import { CenterTabButton } from "./CenterTabButton";
import { FABHost, useFABHost, useFab } from "./FABHost";
import { useFabActions } from "./useFabActions";

jest.mock("expo-router", () => ({
  router: { push: jest.fn() },
  usePathname: () => "/",
}));
jest.mock("expo-router/react-navigation", () => ({
  ...jest.requireActual("expo-router/react-navigation"),
  useFocusEffect: (effect: () => void) => jest.requireActual("react").useEffect(effect, [effect]),
}));

let db: Database;
beforeEach(async () => {
  jest.useFakeTimers({ doNotFake: ["setImmediate"] });
  db = await openAppDatabase();
});
afterEach(() => jest.useRealTimers());

type Arguments = Parameters<typeof useFabActions>;

const onLongPress = jest.fn();

function Tab({ args, isArchived = false }: { args: Arguments; isArchived?: boolean }) {
  const actions = useFabActions(...args);
  useFab(isArchived ? null : { actions, onLongPress });
  return null;
}

let offered = "";

function Offer() {
  offered = (useFABHost().config?.actions ?? [])
    .map(({ label, separatorBefore }) => (separatorBefore ? `/ ${label}` : label))
    .join(", ");
  return null;
}

const App = (props: Parameters<typeof Tab>[0]) => (
  <DatabaseContext value={db}>
    <FABHost>
      <Tab {...props} />
      <Offer />
      <CenterTabButton />
    </FABHost>
  </DatabaseContext>
);

const settle = () => act(() => new Promise(setImmediate));
const addButton = () => screen.getByRole("button", { name: "Add" });

const GROUPS = {
  training: "Add training session, Create training plan, Add event",
  import: "Import, Generate AI estimate, Food library",
};

test.each<[string, Arguments, string]>([
  [
    "Today",
    [[]],
    `${GROUPS.training}, / ${GROUPS.import}, / Add Note, Add Weight, / Create Dish, Add Food`,
  ],
  [
    "Dishes",
    [["createDish"]],
    `${GROUPS.training}, / ${GROUPS.import}, / Add Note, Add Weight, / Add Food, Create Dish`,
  ],
  [
    "Events",
    [["event", "plan", "session"], {}, true],
    `${GROUPS.import}, / Add Note, Add Weight, / Create Dish, Add Food, / ${GROUPS.training}`,
  ],
  [
    "Stats",
    [["note"]],
    `${GROUPS.training}, / ${GROUPS.import}, / Add Weight, Add Note, / Create Dish, Add Food`,
  ],
])("%s has its most wanted actions nearest to the thumb", async (_tab, args, expected) => {
  render(<App args={args} />);
  await settle();
  expect(offered).toBe(expected);
});

test("the training plan is offered once it is known whether there is one", async () => {
  const target = { target_kind: "text", target_text: "Run 10 km", hours_per_week: null } as const;
  await createPlan(db, { id: "p", level: "beginner", start_date: "2026-03-02", ...target });
  render(<App args={[[]]} />);
  expect(offered).not.toContain("training plan");
  await settle();
  expect(offered).toContain("View training plan");
  screen.unmount();

  jest.spyOn(console, "warn").mockImplementation();
  await db.exec("DROP TABLE training_plans");
  render(<App args={[[]]} />);
  await settle();
  expect(offered).toContain("Create training plan");
});

test("an action closes the sheet and runs once, or what the screen has put in its place", async () => {
  useUIStore.setState({ currentDate: "2026-03-02" });
  const addEvent = jest.fn();
  render(<App args={[[], { event: () => {} }]} />);
  await settle();
  screen.rerender(<App args={[[], { event: addEvent }]} />);
  for (const label of ["Add event", "Add Food"]) {
    fireEvent.press(addButton());
    await settle();
    fireEvent.press(screen.getByText(label));
    fireEvent.press(screen.getByText(label));
    act(() => jest.runAllTimers());
    expect(screen.queryByText(label)).toBeNull();
  }
  expect(addEvent).toHaveBeenCalledTimes(1);
  expect(jest.mocked(router.push).mock.calls).toEqual([["/add-entry?date=2026-03-02"]]);
});

test("without actions the button does nothing, not even later", async () => {
  render(<App args={[[]]} isArchived />);
  await settle();
  fireEvent.press(addButton());
  screen.rerender(<App args={[[]]} />);
  await settle();
  expect(screen.queryByText("Add Food")).toBeNull();
});

test("a long press runs the shortcut and opens nothing", async () => {
  render(<App args={[[]]} />);
  await settle();
  await userEvent.setup().longPress(addButton(), { duration: 450 });
  await settle();
  expect(onLongPress).toHaveBeenCalledTimes(1);
  expect(screen.queryByText("Add Food")).toBeNull();
});

import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import "@/i18n/i18n";
import { useDeficitPhasesStore } from "@/diet/cut/useDeficitPhasesStore";
import { useProfile } from "@/diet/profile/useProfile";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import type { Database } from "@/platform/database/database.types";
import { useToastStore } from "@/ui/overlays/ToastHost";
import { CutPhaseSheet } from "./CutPhaseSheet";

let db: Database;
const close = jest.fn();
beforeEach(async () => {
  jest.useFakeTimers({ now: new Date("2026-06-06T10:00"), doNotFake: ["setImmediate"] });
  close.mockClear();
  db = await openAppDatabase();
  useProfileStore.setState(useProfileStore.getInitialState());
  useDeficitPhasesStore.setState(useDeficitPhasesStore.getInitialState());
  await useProfileStore.getState().update(db, { deficit_kcal: 400 });
});
afterEach(() => jest.useRealTimers());

const profile = () => useProfileStore.getState().profile;
const phases = () => useDeficitPhasesStore.getState().phases;

async function settle() {
  for (let round = 0; round < 6; round++) await act(() => new Promise(setImmediate));
}

async function press(name: string) {
  fireEvent.press(screen.getByRole("button", { name }));
  await settle();
}

async function open(date: string) {
  render(<Sheet date={date} />, { wrapper: withDatabase(db) });
  await settle();
}

function Sheet({ date }: { date: string }) {
  const { profile, update } = useProfile();
  return <CutPhaseSheet visible date={date} profile={profile} onUpdate={update} onClose={close} />;
}

test("a day of an old cut tells of that cut, and still lets a new one start", async () => {
  await db.exec(
    `DELETE FROM deficit_phases;
     INSERT INTO deficit_phases (id, cut_id, kind, start_date, end_date, kcal)
     VALUES ('a', 'a', 'deficit', '2026-03-02', '2026-04-27', 400)`,
  );
  await useDeficitPhasesStore.getState().load(db, { force: true });
  await open("2026-03-10");
  screen.getByText("Week 2 of 12");

  await db.exec(
    "CREATE TRIGGER full BEFORE INSERT ON deficit_phases BEGIN SELECT RAISE(ABORT, 'full'); END",
  );
  jest.spyOn(console, "warn").mockImplementation();
  await press("Start cut");
  expect(close).not.toHaveBeenCalled();

  await db.exec("DROP TRIGGER full");
  await press("Start cut");
  expect(close).toHaveBeenCalledTimes(1);
  expect(phases().at(-1)).toMatchObject({ start_date: "2026-06-06", end_date: null, kcal: 400 });
});

test.each([
  ["diet_break", "Diet break · day 3 of 7"],
  ["illness", "Illness · day 3"],
])("a cut that pauses says why: %s", async (reason, heading) => {
  await db.exec(
    `UPDATE deficit_phases
     SET kind = 'maintenance', reason = '${reason}', start_date = '2026-06-04'`,
  );
  await useDeficitPhasesStore.getState().load(db, { force: true });
  await open("2026-06-06");
  screen.getByText(heading);
});

test("the plan is saved while one types, but nothing that is out of range", async () => {
  await open("2026-06-06");
  const weeks = screen.getByLabelText("Planned length (weeks)");
  const savedAfter = async (text: string) => {
    fireEvent.changeText(weeks, text);
    await settle();
    return profile().cut_planned_weeks;
  };
  expect(await savedAfter("8")).toBe(8);
  for (const text of ["3", "25", "1.", "x"]) expect(await savedAfter(text)).toBe(8);
  expect(await savedAfter("")).toBeNull();
});

test("a plan that could not be saved says so", async () => {
  await open("2026-06-06");
  jest.spyOn(console, "warn").mockImplementation();
  await db.exec(
    "CREATE TRIGGER full BEFORE UPDATE ON profile BEGIN SELECT RAISE(ABORT, 'full'); END",
  );
  const breaks = () => screen.getByRole("switch", { name: "Plan diet breaks" });
  fireEvent.press(breaks());
  await settle();
  expect(useToastStore.getState().current?.message).toBe("Couldn't save. Please try again.");
  expect(breaks()).toBeChecked();
});

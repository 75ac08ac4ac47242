import { act } from "@testing-library/react-native";
import "@/i18n/i18n";
import { deleteWeightEntry, getWeightHistory, insertWeightEntry } from "@/db/tables/weightEntries";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { setAppState } from "@/platform/appState.memory";
import type { Database } from "@/platform/database/database.types";
import type { WeightEntryRow } from "@/records/rows.types";
import { openScreens } from "@/shell/testing/openScreens";
import { useConfirmStore } from "@/ui/overlays/confirm";
import { atLocalNoon, shiftDay, todayISO } from "@/values/dates";
import { editRouteForWeightEntry } from "./editRouteForWeightEntry";
import { useWeightForm, type WeightForm } from "./useWeightForm";

const today = todayISO();
const yesterday = shiftDay(today, -1);
const onInvalid = jest.fn();

let db: Database;
let form: WeightForm;

function Form() {
  form = useWeightForm(onInvalid);
  return null;
}

beforeEach(async () => {
  db = await openAppDatabase();
  useProfileStore.setState(useProfileStore.getInitialState());
  await useProfileStore.getState().update(db, { weight_kg: 80 });
});

const settle = () => act(() => jest.advanceTimersByTimeAsync(0));

const open = (link = "/add-weight") => openScreens(db, { "add-weight": Form }, [link]);

async function run(work: () => unknown) {
  await act(async () => {
    work();
  });
  await settle();
}

async function confirmed(work: () => unknown) {
  await run(work);
  await run(() => useConfirmStore.getState()._settle(true));
}

const weigh = (id: string, row: Partial<WeightEntryRow> = {}) =>
  insertWeightEntry(db, {
    ...{ id, date: yesterday, weight_kg: 81 },
    ...{ muscle_pct: 42.5, fat_pct: 20, visceral_fat_pct: null },
    ...row,
  });
const listIds = async () => (await getWeightHistory(db)).map(({ id }) => id);
const profileWeight = () => useProfileStore.getState().profile.weight_kg;

test("a weighing starts as the last one, but an emptied field stays empty", async () => {
  await weigh("last");
  const app = await open();
  expect(form).toMatchObject({ weight: "81", muscle: "42.5", fat: "20", visceral: "" });
  await run(() => form.setMuscle(""));
  await run(() => form.setWeight("80.5"));
  await run(() => {
    form.save();
    form.save();
  });
  expect(await getWeightHistory(db)).toMatchObject([
    { date: today, weight_kg: 80.5, muscle_pct: null, fat_pct: 20 },
    { id: "last" },
  ]);
  expect(profileWeight()).toBe(80.5);
  expect(app.getPathname()).toBe("/");
});

test("a form that was left open overnight is for the new day, unless something was typed", async () => {
  const tomorrow = shiftDay(today, 1);
  const wakeOn = (date: string) =>
    run(() => {
      setAppState("background");
      jest.setSystemTime(atLocalNoon(date));
      setAppState("active");
    });
  await open();
  await wakeOn(tomorrow);
  expect(form.entryDate).toBe(tomorrow);
  await run(() => form.setWeight("79"));
  await wakeOn(shiftDay(today, 2));
  expect(form.entryDate).toBe(tomorrow);
});

test("a weighing is saved together with the profile, or not at all", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  const app = await open();
  await db.exec(
    "CREATE TRIGGER full BEFORE UPDATE ON profile BEGIN SELECT raise(ABORT, 'full'); END",
  );
  await run(() => form.setWeight("79"));
  await run(() => form.save());
  expect(app.getPathname()).toBe("/add-weight");
  expect(await listIds()).toEqual([]);
  await db.exec("DROP TRIGGER full");
  await run(() => form.setWeight("79.5"));
  await run(() => form.save());
  expect(await getWeightHistory(db)).toMatchObject([{ weight_kg: 79.5 }]);
  expect(profileWeight()).toBe(79.5);
});

test.each([
  ["an older weighing leaves the profile alone", "old", 80],
  ["the newest one takes it along", "new", 75],
])("%s, and is back when it was deleted meanwhile", async (_case, id, expected) => {
  await weigh("old", { date: shiftDay(today, -40) });
  await weigh("new");
  const entry = (await getWeightHistory(db)).find((row) => row.id === id) as WeightEntryRow;
  await open(editRouteForWeightEntry(entry));
  await deleteWeightEntry(db, id);
  await run(() => form.setWeight("75"));
  await run(() => form.save());
  expect(await getWeightHistory(db)).toContainEqual({
    ...entry,
    weight_kg: 75,
    updated_at: expect.any(String),
  });
  expect(profileWeight()).toBe(expected);
});

test("what was cleared comes back, also after a second time", async () => {
  await weigh("deleted");
  await deleteWeightEntry(db, "deleted");
  await weigh("first");
  await open();
  await confirmed(() => form.handleClearAll());
  await weigh("second");
  await confirmed(() => form.handleClearAll());
  expect(await listIds()).toEqual([]);
  await run(() => form.handleRestore());
  expect(await listIds()).toEqual(["second", "first"]);
  expect(form.clearedIds).toEqual([]);
});

test.each([
  ["0", "", "addWeight.enterValidWeight"],
  ["80", "100.1", "addWeight.enterValidPercent"],
])("%s kg with %s%% of muscle is refused", async (weight, muscle, errorKey) => {
  onInvalid.mockClear();
  await open(`/add-weight?weight=${weight}`);
  await run(() => form.setWeight(weight));
  await run(() => form.setMuscle(muscle));
  await run(() => form.save());
  expect(onInvalid.mock.calls).toEqual([[errorKey]]);
  expect(await listIds()).toEqual([]);
});

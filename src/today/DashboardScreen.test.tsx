import { act, fireEvent, screen } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { ScrollView } from "react-native";
import "@/i18n/i18n";
import { getAutoMealEntry } from "@/db/tables/entries";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useDeficitPhasesStore } from "@/diet/cut/useDeficitPhasesStore";
import { useUIStore } from "@/diet/day/useUIStore";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import type { Database } from "@/platform/database/database.types";
import { DashboardScreen } from "./DashboardScreen";

const today = "2026-06-06";
const yesterday = "2026-06-05";
const race = { kcal: 5200, entry_type: "activity" } as const;

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  useProfileStore.setState(useProfileStore.getInitialState());
  useUIStore.setState({ currentDate: today, raceModalDismissedDate: null });
  const routes = { _layout: () => <Stack />, "(tabs)/index": () => null, day: DashboardScreen };
  renderRouter(routes, { initialUrl: "/", wrapper: withDatabase(db) });
  // The router has brought a clock of its own.
  jest.useFakeTimers({ now: new Date(`${today}T10:00`), doNotFake: ["setImmediate"] });
});

async function settle() {
  for (let round = 0; round < 10; round++) {
    await act(async () => {
      jest.advanceTimersByTime(10);
      await new Promise(setImmediate);
    });
  }
}

async function showToday() {
  act(() => router.push("/day"));
  await settle();
}

async function showDate(date: string) {
  act(() => useUIStore.getState().setCurrentDate(date));
  await settle();
}

const changeProfile = (patch: object) =>
  act(async () => useProfileStore.getState().update(db, patch));
const isAskedAboutRace = () => screen.queryByText(/Ultra Day Detected/) !== null;

test("the automatic meal follows the profile, on today alone", async () => {
  await useProfileStore.getState().update(db, { auto_buffer_kcal: 100 });
  await addEntry(db, { id: "race", date: yesterday, ...race });
  await addEntry(db, { id: "old", date: yesterday, source: "auto_buffer", kcal: 70 });
  const meal = async (date = today) => {
    await settle();
    return getAutoMealEntry(db, date);
  };

  await showToday();
  expect(await meal()).toMatchObject({ kcal: 100, carbs_g: 17.5, protein_g: 3.8, fat_g: 1.7 });
  await changeProfile({ auto_buffer_kcal: 200 });
  expect(await meal()).toMatchObject({ kcal: 200, carbs_g: 35, protein_g: 7.5, fat_g: 3.3 });

  // A hard race day has no such meal, but yesterday is over and stays as it was.
  await showDate(yesterday);
  expect(await meal(yesterday)).toMatchObject({ id: "old", kcal: 70 });
  await showDate(today);
  expect(await meal()).toMatchObject({ kcal: 200 });
  await act(() => addEntry(db, { id: "long", date: today, ...race }));
  expect(await meal()).toBeNull();
});

test.each([
  ["has added", 0, null],
  ["has changed", 200, null],
  ["has deleted", 200, today],
])(
  "the automatic meal that another phone %s stays so until the profile changes here",
  async (_, ownKcal, deleted_at) => {
    const id = `auto-meal-${today}`;
    const meal = { id, date: today, source: "auto_buffer", kcal: 300, deleted_at } as const;
    await useProfileStore.getState().update(db, { auto_buffer_kcal: ownKcal });
    await showToday();
    await settle();
    await act(() =>
      db.transaction(async (tx) => {
        await tx.run("DELETE FROM entries");
        await addEntry(tx, meal);
      }),
    );
    await settle();
    const shown = async () => (await getAutoMealEntry(db, today))?.kcal;
    expect(await shown()).toBe(deleted_at ? undefined : 300);
    await changeProfile({ auto_buffer_kcal: 150 });
    await settle();
    expect(await shown()).toBe(150);
  },
);

test("only what today itself holds makes it a hard race day, and each time anew", async () => {
  await addEntry(db, { id: "race", date: yesterday, ...race });
  await showToday();
  await showDate(yesterday);
  expect(screen.getByText("Ultra mode")).toBeOnTheScreen();
  await showDate(today);
  expect(isAskedAboutRace()).toBe(false);

  await act(() => addEntry(db, { id: "long", date: today, ...race }));
  await settle();
  expect(isAskedAboutRace()).toBe(true);
  fireEvent.press(screen.getByText("Got it"));
  expect(useUIStore.getState().raceModalDismissedDate).toBe(today);
  await act(async () => db.run("DELETE FROM entries WHERE id = 'long'"));
  await settle();
  expect(useUIStore.getState().raceModalDismissedDate).toBeNull();
});

test("another day begins at its first row, and a change of this one moves nothing", async () => {
  await showToday();
  const scrollTo = screen.UNSAFE_getAllByType(ScrollView)[0]?.instance.scrollTo;
  scrollTo.mockClear();
  await act(() => addEntry(db, { date: today }));
  await settle();
  expect(scrollTo).not.toHaveBeenCalled();
  await showDate(yesterday);
  expect(scrollTo).toHaveBeenCalledWith({ y: 0, animated: false });
});

test("a cut suggests its break on the day on which that is due, until it is turned away", async () => {
  const suggestion = () => screen.queryByText(/^You've been cutting for a while/);
  const beginCut = async (date: string) => {
    await db.exec(
      `INSERT OR REPLACE INTO deficit_phases (id, cut_id, kind, start_date, kcal)
       VALUES ('a', 'a', 'deficit', '${date}', 400)`,
    );
    await act(() => useDeficitPhasesStore.getState().load(db, { force: true }));
    await settle();
  };
  await showToday();
  await beginCut("2026-05-10");
  expect(suggestion()).toBeNull();
  await beginCut("2026-05-09");
  expect(suggestion()).toBeOnTheScreen();
  fireEvent.press(screen.getByText("Dismiss"));
  expect(suggestion()).toBeNull();
});

test("an old day says of how much food it keeps the total", async () => {
  await showToday();
  await db.exec("INSERT INTO entries_archive (date, entry_count) VALUES ('2026-05-02', 3)");
  await showDate("2026-05-02");
  screen.getByText(/^Archived day: only the total of 3 entries is kept/);
});

test("a day that can't be read doesn't look like an empty one", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await showToday();
  expect(screen.getByText("Nothing logged yet")).toBeOnTheScreen();
  await db.exec("ALTER TABLE daily_targets RENAME TO hidden");
  await showDate(yesterday);
  expect(screen.queryByText("Nothing logged yet")).toBeNull();
  await db.exec("ALTER TABLE hidden RENAME TO daily_targets");
  fireEvent.press(screen.getByText("Try again"));
  await settle();
  expect(screen.getByText("Nothing logged yet")).toBeOnTheScreen();
});

import { act, renderHook } from "@testing-library/react-native";
import { upsertDailyTarget } from "@/db/tables/dailyTargets";
import { startCut } from "@/db/tables/deficitPhases";
import { setSessionManualDone, upsertManualEvent } from "@/db/tables/events";
import { addEntry } from "@/db/testing/addEntry";
import { addSession } from "@/db/testing/addEvent";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { updateSchema } from "@/db/upgrade/updateSchema";
import { useDeficitPhasesStore } from "@/diet/cut/useDeficitPhasesStore";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { createDatabase } from "@/platform/database/createDatabase";
import type { Database } from "@/platform/database/database.types";
import { openNodeDriver } from "@/platform/database/openTestDatabase";
import { answerLater } from "@/platform/testing/answerLater";
import { useCarryOverStore } from "./useCarryOverStore";
import { useDayImpactBase } from "./useDayImpactBase";
import { usePlannedKcalStore } from "./usePlannedKcalStore";

const today = "2026-06-06";
const yesterday = "2026-06-05";

let db: Database;
beforeEach(async () => {
  jest.useFakeTimers({ now: new Date(`${today}T10:00`), doNotFake: ["setImmediate"] });
  db = await openAppDatabase();
  useProfileStore.setState(useProfileStore.getInitialState());
  useDeficitPhasesStore.setState(useDeficitPhasesStore.getInitialState());
  useCarryOverStore.setState({ enabled: true });
});

// Burns 2720 kcal a day at a resting rate of 1755.
const jan = {
  weight_kg: 80,
  height_cm: 180,
  age: 35,
  sex: "male",
  activity_level: "moderate",
} as const;

async function showDay(date: string, editedEntryId?: string) {
  const { result } = renderHook(() => useDayImpactBase(date, editedEntryId), {
    wrapper: withDatabase(db),
  });
  await settle();
  return result.current;
}

/** What is loaded first decides what is loaded next. */
async function settle(rounds = 4) {
  for (let round = 0; round < rounds; round++) await act(() => new Promise(setImmediate));
}

type Change = () => Promise<unknown>;
const feast: Change = () => addEntry(db, { date: yesterday, kcal: 3400 });
const hunger: Change = () => addEntry(db, { date: yesterday, kcal: 1400 });

test.each<[string, Change[], number, { deficit?: number; date?: string }?]>([
  // 980 kcal too much, 300 of them forgiven, over three days.
  ["lower the target after a feast", [feast], 2193],
  ["raise it by a tenth after hunger", [hunger], 2662],
  ["raise it to maintenance at most", [hunger], 2720, { deficit: 150 }],
  ["lower it to the resting rate at most", [feast], 1755, { deficit: 800 }],
  [
    "take no day for hunger on which nothing but the auto meal was logged",
    [() => addEntry(db, { date: yesterday, kcal: 100, source: "auto_buffer" })],
    2420,
  ],
  // 180 and 280 kcal too much, still over three days.
  [
    "lower the target after two feasts and a day with nothing but the auto meal",
    [
      () => addEntry(db, { date: "2026-06-03", kcal: 2900 }),
      () => addEntry(db, { date: "2026-06-04", kcal: 3000 }),
      () => addEntry(db, { date: yesterday, kcal: 100, source: "auto_buffer" }),
    ],
    2267,
  ],
  [
    "lower no training day",
    [feast, () => addEntry(db, { date: today, entry_type: "activity", kcal: 100, carbs_g: 25 })],
    2520,
  ],
  [
    "lower no day with a session ahead",
    [feast, () => upsertManualEvent(db, { id: "run", name: "Run", date: today, kind: "session" })],
    2420,
  ],
  [
    "lower no day with a session that is done, though nobody knows what it burned",
    [
      feast,
      () => addSession(db, "run", {}, { date: today }),
      () => setSessionManualDone(db, "run", true),
    ],
    2420,
  ],
  [
    "change no day with a target of its own",
    [
      feast,
      () => upsertDailyTarget(db, today, { kcal_target: 2000, protein_g: 0, fat_g: 0, carbs_g: 0 }),
    ],
    2000,
  ],
  [
    "change nothing in an illness, which pauses the cut",
    [
      feast,
      () =>
        useProfileStore.getState().update(db, {
          recovery_mode_active: true,
          recovery_start_date: yesterday,
          recovery_reason: "illness",
        }),
    ],
    2720,
  ],
  [
    "change nothing when switched off",
    [feast, async () => useCarryOverStore.getState().toggle()],
    2420,
  ],
  [
    "change no other day than today",
    [() => addEntry(db, { date: "2026-06-04", kcal: 3400 })],
    2420,
    { date: yesterday },
  ],
])("the last days %s", async (_, changes, targetKcal, { deficit = 300, date = today } = {}) => {
  await startCut(db, deficit, "2026-05-01");
  await useProfileStore.getState().update(db, { ...jan, deficit_kcal: deficit });
  for (const change of changes) await change();
  expect((await showDay(date)).targetKcal).toBe(targetKcal);
});

test("today never shows a wrong target, at first or when it comes back after another day", async () => {
  db = createDatabase(answerLater(openNodeDriver()));
  await updateSchema(db);
  await startCut(db, 300, "2026-05-01");
  await useProfileStore.getState().update(db, { ...jan, deficit_kcal: 300 });
  await hunger();
  await addSession(db, "run", { description: "EST_KCAL: 480" }, { date: today });
  usePlannedKcalStore.setState({ enabled: true });

  const shown = new Set<number | null>();
  const { rerender } = renderHook(
    (date: string) => {
      const { loading, targetKcal } = useDayImpactBase(date);
      if (!loading) shown.add(targetKcal);
    },
    { wrapper: withDatabase(db), initialProps: today },
  );
  await settle(20);
  expect([...shown]).toEqual([3190]);
  rerender(yesterday);
  await settle(20);
  shown.clear();
  rerender(today);
  await settle(20);
  expect([...shown]).toEqual([3190]);
});

test("what was eaten leaves out activities and the entry that is being edited", async () => {
  await addEntry(db, { date: today, kcal: 130.3, carbs_g: 28.5 });
  await addEntry(db, { date: today, kcal: 200.3, protein_g: 10 });
  await addEntry(db, { date: today, kcal: 500, carbs_g: 60, entry_type: "activity" });
  await addEntry(db, { id: "edited", date: today, kcal: 400, fat_g: 9 });
  expect(await showDay(today, "edited")).toMatchObject({
    loading: false,
    beforeKcal: 330.6,
    beforeMacros: { carbs: 28.5, protein: 10, fat: 0, fiber: 0 },
    targetKcal: null,
  });
});

import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useDeficitPhasesStore } from "@/diet/cut/useDeficitPhasesStore";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { calcDayStat } from "@/diet/targets/calcDayStat";
import type { Profile } from "@/records/profile";
import { shiftDay } from "@/values/dates";

beforeEach(() => jest.useFakeTimers({ doNotFake: ["setImmediate", "nextTick"] }));
afterEach(() => jest.useRealTimers());

const runner: Partial<Profile> = {
  weight_kg: 80,
  height_cm: 180,
  age: 40,
  sex: "male",
  activity_level: "light",
  training_background: "minimal",
};
const raceOnThe10th: Partial<Profile> = {
  pre_event_active: true,
  pre_event_date: "2026-06-10",
  pre_event_tier: "long",
};
const raceOver = { pre_event_active: false };
const illFrom = (recovery_start_date: string): Partial<Profile> => ({
  recovery_mode_active: true,
  recovery_reason: "illness",
  recovery_start_date,
  recovery_end_date: null,
});
const recovering: Partial<Profile> = {
  recovery_mode_active: true,
  recovery_reason: "workout",
  recovery_start_date: "2026-06-07",
  recovery_end_date: "2026-06-12",
};
const well = { recovery_mode_active: false };

// What changes on which day of June, and the targets from the 6th on. Carb loading begins on the 8th.
const [plain, ill, loading] = [2379, 2428, 4160];
test.each<[string, Record<string, Partial<Profile>>, number[]]>([
  [
    "an illness during carb loading",
    {
      "08": raceOnThe10th,
      "09": illFrom("2026-06-09"),
      "10": well,
      "11": raceOver,
    },
    [plain, plain, loading, ill, loading, plain, plain],
  ],
  [
    "an illness from before carb loading until after the race",
    {
      "07": illFrom("2026-06-07"),
      "08": raceOnThe10th,
      "11": raceOver,
      "12": well,
    },
    [plain, ill, ill, ill, ill, ill, plain],
  ],
  [
    "two illnesses, and a recovery that one of them ends",
    {
      "06": illFrom("2026-06-06"),
      "07": well,
      "08": { ...raceOnThe10th, ...recovering },
      "10": illFrom("2026-06-10"),
      "11": { ...raceOver, ...well },
    },
    [ill, plain, loading, loading, ill, plain, plain],
  ],
])("each day keeps the target that it had: %s", async (_case, changes, expected) => {
  const db = await openAppDatabase();
  const { update } = useProfileStore.getState();
  const dates = expected.map((_target, index) => shiftDay("2026-06-06", index));
  const targetOf = (date: string) => {
    const { phases } = useDeficitPhasesStore.getState();
    return calcDayStat(date, useProfileStore.getState().profile, null, null, date, phases).target;
  };

  jest.setSystemTime(new Date("2026-06-01T10:00"));
  await update(db, runner);
  const targets: unknown[] = [];
  for (const date of dates) {
    jest.setSystemTime(new Date(`${date}T10:00`));
    // A slip: what is undone on the same day leaves no trace.
    const { pre_event_active } = useProfileStore.getState().profile;
    await update(db, { pre_event_active: !pre_event_active });
    await update(db, { pre_event_active, ...changes[date.slice(-2)] });
    targets.push(targetOf(date));
  }
  expect(targets).toEqual(expected);
  expect(dates.map(targetOf)).toEqual(expected);
});

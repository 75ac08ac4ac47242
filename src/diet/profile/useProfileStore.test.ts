import { getPhases, startCut } from "@/db/tables/deficitPhases";
import { getProfile } from "@/db/tables/profile";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useDeficitPhasesStore } from "@/diet/cut/useDeficitPhasesStore";
import { withPastModes } from "@/diet/modes/withPastModes";
import type { Database } from "@/platform/database/database.types";
import { shiftDay, todayISO } from "@/values/dates";
import { useProfileStore } from "./useProfileStore";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  useProfileStore.setState(useProfileStore.getInitialState());
});

const { load, update, markSynced } = useProfileStore.getState();
const shown = () => useProfileStore.getState();

test("a save changes the stored profile, whatever the copy in memory says", async () => {
  await db.exec("INSERT INTO profile (weight_kg, height_cm, user_id) VALUES (70, 180, 'owner')");
  // Before the first load, and two at once.
  await Promise.all([
    update(db, { age: 40 }),
    load(db),
    update(db, { pre_event_tier: "ultra" }),
    load(db, { force: true }),
  ]);
  await db.exec("UPDATE profile SET height_cm = 181, synced_at = 'then'");
  await update(db, { weight_kg: 71 });

  const expected = {
    weight_kg: 71,
    height_cm: 181,
    age: 40,
    pre_event_tier: "ultra",
    pre_event_long_event: true,
    synced_at: null,
    user_id: "owner",
  };
  expect(await getProfile(db)).toMatchObject(expected);
  expect(shown()).toMatchObject({ profile: expected, loading: false, initialized: true });
});

test("a failed read neither saves nor shows the defaults as the user's own", async () => {
  await db.exec("ALTER TABLE profile RENAME TO away");
  await expect(load(db)).rejects.toThrow();
  await expect(update(db, { age: 40 })).rejects.toThrow();
  expect(shown()).toMatchObject({ profile: { age: null }, loading: true, initialized: false });

  await db.exec("ALTER TABLE away RENAME TO profile");
  await load(db);
  expect(shown()).toMatchObject({ loading: false, initialized: true });
});

test("a reload shows what became of the profile elsewhere", async () => {
  await update(db, { age: 40 });
  await markSynced(db);
  expect(shown().profile.synced_at).toEqual(expect.any(String));
  await db.exec("DELETE FROM profile");
  await load(db);
  expect(shown().profile.age).toBe(40);

  const reload = load(db, { force: true });
  expect(shown().loading).toBe(true);
  await reload;
  expect(shown()).toMatchObject({
    loading: false,
    profile: { age: null, synced_at: null, cut_breaks_enabled: true },
  });
});

test("the running cut follows the profile", async () => {
  const today = todayISO();
  const start = shiftDay(today, -10);
  await startCut(db, 300, start);
  const phases = async () => {
    await expect(getPhases(db)).resolves.toEqual(useDeficitPhasesStore.getState().phases);
    return useDeficitPhasesStore
      .getState()
      .phases.map(({ start_date, end_date, kcal, reason }) => [
        start_date,
        end_date,
        kcal ?? reason,
      ]);
  };

  await update(db, { deficit_kcal: 200 });
  expect(await phases()).toEqual([
    [start, today, 300],
    [today, null, 200],
  ]);
  const illness = { recovery_start_date: today, recovery_reason: "illness" } as const;
  await update(db, { recovery_mode_active: true, ...illness });
  expect(await phases()).toEqual([
    [start, today, 300],
    [today, null, "illness"],
  ]);
  await update(db, { deficit_kcal: 0 });
  expect(await phases()).toEqual([[start, today, 300]]);
});

test("a saved profile is never shown beside the cut of the old one", async () => {
  await startCut(db, 300, shiftDay(todayISO(), -10));
  await update(db, { deficit_kcal: 300 });
  const shownKcal: unknown[] = [];
  const stop = useProfileStore.subscribe(({ profile }) => {
    shownKcal.push(profile.deficit_kcal, useDeficitPhasesStore.getState().phases.at(-1)?.kcal);
  });
  await update(db, { deficit_kcal: 200 });
  stop();
  expect(shownKcal).toEqual([200, 200]);
});

test("a profile is not saved without the cut that follows it", async () => {
  await startCut(db, 300, shiftDay(todayISO(), -10));
  await update(db, { deficit_kcal: 300 });
  await db.exec("ALTER TABLE deficit_phases RENAME TO away");
  await expect(update(db, { deficit_kcal: 200 })).rejects.toThrow();
  expect(shown().profile.deficit_kcal).toBe(300);

  await db.exec("ALTER TABLE away RENAME TO deficit_phases");
  await update(db, { deficit_kcal: 200 });
  expect(useDeficitPhasesStore.getState().phases.at(-1)?.kcal).toBe(200);
});

test("a fuel plan is remembered with the day on which it began", async () => {
  const today = todayISO();
  const race = { pre_event_date: today, pre_event_tier: "long" } as const;
  await update(db, { age: 41 });
  expect(shown().profile.past_modes).toBeNull();
  await update(db, { pre_event_active: true, ...race });
  await update(db, { age: 42 });
  await load(db, { force: true });
  const hadPlan = (date: string) => withPastModes(shown().profile, date).pre_event_active;
  expect([shiftDay(today, -1), today].map(hadPlan)).toEqual([false, true]);
});

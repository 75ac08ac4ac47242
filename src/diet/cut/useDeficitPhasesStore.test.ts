import { getPhases, startCut } from "@/db/tables/deficitPhases";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { reconcileModes } from "@/diet/modes/reconcileModes";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { openTestDatabase } from "@/platform/database/openTestDatabase";
import { defaultProfile } from "@/records/defaultProfile";
import { shiftDay, todayISO } from "@/values/dates";
import { useDeficitPhasesStore } from "./useDeficitPhasesStore";

test("changes of a cut run one after another, and a failed one stops none of them", async () => {
  const db = await openAppDatabase();
  const emptyFile = openTestDatabase();
  const { start, startBreak, endBreak, stop, load } = useDeficitPhasesStore.getState();
  const today = todayISO();
  const firstDay = shiftDay(today, -20);

  await Promise.all([
    start(db, 300, firstDay, defaultProfile),
    expect(stop(emptyFile)).rejects.toThrow("no such table"),
    startBreak(db),
    endBreak(db, 250),
  ]);
  expect(useDeficitPhasesStore.getState().phases).toMatchObject([
    { start_date: firstDay, end_date: today, kcal: 300 },
    { start_date: today, end_date: null, kcal: 250 },
  ]);

  await db.exec("DELETE FROM deficit_phases");
  await load(db);
  expect(useDeficitPhasesStore.getState().phases).toHaveLength(2);
  await load(db, { force: true });
  expect(useDeficitPhasesStore.getState().phases).toHaveLength(0);
});

test("a cut never starts without the pause that its first day asks for", async () => {
  const db = await openAppDatabase();
  await db.exec(`CREATE TRIGGER full BEFORE INSERT ON deficit_phases WHEN new.kind = 'maintenance'
    BEGIN SELECT raise(ABORT, 'full'); END`);
  const today = todayISO();
  const illness = { recovery_start_date: today, recovery_reason: "illness" } as const;
  const ill = { ...defaultProfile, ...illness, recovery_mode_active: true };
  const { start } = useDeficitPhasesStore.getState();
  await expect(start(db, 300, today, ill)).rejects.toThrow("full");
  expect(await getPhases(db)).toEqual([]);
});

test("an outdated profile doesn't end the pause that a newer one has begun", async () => {
  const db = await openAppDatabase();
  const { start, reconcile } = useDeficitPhasesStore.getState();
  const today = todayISO();
  const healthy = { ...defaultProfile, deficit_kcal: 300, updated_at: "2024-03-01T08:00:00.000Z" };
  await start(db, 300, shiftDay(today, -20), healthy);
  await useProfileStore.getState().update(db, {
    deficit_kcal: 300,
    recovery_mode_active: true,
    recovery_start_date: today,
    recovery_reason: "illness",
  });

  const openPhase = () => useDeficitPhasesStore.getState().phases.at(-1);
  await reconcile(db, healthy);
  expect(openPhase()).toMatchObject({ reason: "illness", end_date: null });
  await reconcile(db, { ...useProfileStore.getState().profile, recovery_mode_active: false });
  expect(openPhase()).toMatchObject({ kind: "deficit", kcal: 300 });
});

test("a pause goes on while another phone opens, whose profile knows nothing of it", async () => {
  const db = await openAppDatabase();
  const { start, reconcile } = useDeficitPhasesStore.getState();
  const today = todayISO();
  const yesterday = shiftDay(today, -1);
  const ill = {
    ...defaultProfile,
    recovery_mode_active: true,
    recovery_start_date: yesterday,
    recovery_reason: "illness",
  } as const;
  const racing = {
    ...defaultProfile,
    pre_event_active: true,
    pre_event_date: today,
    pre_event_tier: "long",
  } as const;
  const openPhase = () => useDeficitPhasesStore.getState().phases.at(-1);

  await start(db, 300, shiftDay(today, -20), defaultProfile);
  for (const [profile, reason] of [
    [ill, "illness"],
    [racing, "pre_event"],
  ] as const) {
    await reconcile(db, profile);
    const recoveredLongAgo = { recovery_start_date: "2024-03-01", recovery_end_date: "2024-03-04" };
    await reconcile(db, { ...defaultProfile, ...recoveredLongAgo, pre_event_date: "2024-03-01" });
    expect(openPhase()).toMatchObject({ reason, end_date: null });
    await reconcile(db, { ...profile, recovery_mode_active: false, pre_event_active: false });
    expect(openPhase()).toMatchObject({ kind: "deficit", kcal: 300 });
  }

  // The phone that has asked for the pause may never end it.
  await reconcile(db, ill);
  const kinds: unknown[] = [];
  for (const days of [14, 15]) {
    await reconcileModes(db, defaultProfile, shiftDay(today, days));
    kinds.push((await getPhases(db)).at(-1)?.kind);
  }
  expect(kinds).toEqual(["maintenance", "deficit"]);
});

test("a recovery that the user lets go on is one pause, which ends with the answer", async () => {
  const db = await openAppDatabase();
  const recovering = {
    ...{ ...defaultProfile, deficit_kcal: 300, recovery_mode_active: true },
    ...{ recovery_start_date: "2026-03-02", recovery_end_date: "2026-03-03" },
  };
  const kept = { ...recovering, recovery_end_date: "2026-03-04" };
  await startCut(db, 300, "2026-03-01");
  for (const [date, profile] of [
    ["2026-03-02", recovering],
    ["2026-03-04", recovering],
    ["2026-03-04", kept],
    ["2026-03-05", kept],
    ["2026-03-05", { ...kept, recovery_mode_active: false }],
  ] as const) {
    await reconcileModes(db, profile, date);
  }
  expect(await getPhases(db)).toMatchObject([
    { kind: "deficit", end_date: "2026-03-02" },
    { reason: "recovery", end_date: "2026-03-05" },
    { kind: "deficit", start_date: "2026-03-05", end_date: null },
  ]);
});

test("the first deficit begins a cut at once, and one that was stopped stays so", async () => {
  const db = await openAppDatabase();
  const save = (deficit_kcal: number) => useProfileStore.getState().update(db, { deficit_kcal });
  const phases = () => useDeficitPhasesStore.getState().phases;

  await save(300);
  expect(phases()).toMatchObject([{ start_date: todayISO(), end_date: null, kcal: 300 }]);
  await save(0);
  expect(phases()).toEqual([]);
  await save(150);
  expect(phases()).toMatchObject([{ start_date: todayISO(), end_date: null, kcal: 150 }]);

  await useDeficitPhasesStore.getState().stop(db);
  await save(200);
  expect(phases()).toEqual([]);
});

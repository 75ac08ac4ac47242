import { defaultProfile } from "@/records/defaultProfile";
import type { FuelTier } from "@/records/fuelTiers";
import { inferFuelTier, reinferLegacyRaceTier } from "@/records/inferFuelTier";
import type { Profile } from "@/records/profile";
import { fuelTargetsForDate } from "./fuelTargetsForDate";
import { buildFuelTimeline, fuelBadgeKind, getFuelStep, NONE_STEP } from "./getFuelStep";
import {
  type FuelEvent,
  pickDrivingEvent,
  planProfilePatch,
  removedDrivingPlan,
  stopsDrivingPlan,
} from "./pickDrivingEvent";
import { postEventRecoveryPatch } from "./postEventRecoveryPatch";
import { isPreEventExpired } from "./windowModes";

const RACE_DAY = "2026-06-10";

function race(changes: Partial<FuelEvent> = {}): FuelEvent {
  return {
    kind: "event",
    date: RACE_DAY,
    priority: null,
    fuel_tier: "long",
    fuel_plan: true,
    deleted_at: null,
    ...changes,
  };
}

function profile(tier: FuelTier = "long"): Profile {
  return {
    ...defaultProfile,
    weight_kg: 70,
    pre_event_active: true,
    pre_event_date: RACE_DAY,
    pre_event_tier: tier,
  };
}

test("each tier plans its days before the race", () => {
  const plans = (["short", "medium", "long", "ultra"] as const).map((tier) =>
    buildFuelTimeline(tier, RACE_DAY).map(
      (run) =>
        `${run.from.slice(8)}-${run.to.slice(8)} ${run.phase} ${run.carbsPerKg} ${run.fiberG} ${run.pauseDeficit} ${fuelBadgeKind(run)}`,
    ),
  );
  expect(plans).toEqual([
    ["09-09 pause null 15 true short", "10-10 race null 15 true short"],
    ["09-09 load 7 15 true load", "10-10 race 7 15 true load"],
    ["08-09 load 10 15 true load", "10-10 race 10 15 true load"],
    [
      "03-04 pause null null true pause",
      "05-07 ramp 7 null true ramp",
      "08-09 load 10 15 true load",
      "10-10 race 10 15 true load",
    ],
  ]);
  expect(getFuelStep("ultra", RACE_DAY, "2026-06-02")).toEqual(NONE_STEP);
  expect(getFuelStep("ultra", RACE_DAY, "2026-06-11")).toEqual(NONE_STEP);
});

test("a day's carbohydrate follows the body weight, its fibre cap does not", () => {
  const targets = { carbsBaseOverrideG: 700, fiberOverrideG: 15 };
  expect(fuelTargetsForDate(profile(), "2026-06-08")).toMatchObject(targets);
  expect(fuelTargetsForDate({ ...profile(), weight_kg: null }, "2026-06-08")).toMatchObject({
    carbsBaseOverrideG: null,
    fiberOverrideG: 15,
  });
  expect(fuelTargetsForDate({ ...profile(), pre_event_active: false }, "2026-06-08")).toEqual({
    step: NONE_STEP,
    carbsBaseOverrideG: null,
    fiberOverrideG: null,
  });
});

test.each<[FuelTier, Parameters<typeof inferFuelTier>[0]]>([
  ["short", {}],
  ["short", { expected_min: 59, distance_m: 42_000 }],
  ["medium", { expected_min: 60 }],
  ["medium", { expected_min: 0, distance_m: 42_000, sport: "VirtualRide" }],
  // 59.95 minutes count as 60.
  ["medium", { distance_m: 10_900, sport: "Run" }],
  ["long", { expected_min: 90 }],
  ["long", { distance_m: 42_000, sport: "Run" }],
  ["long", { distance_m: 36_000, sport: "TrailRun" }],
  ["ultra", { expected_min: 240 }],
  ["ultra", { distance_m: 42_000, sport: "TrailRun" }],
])("a %s event: %j", (tier, event) => {
  expect(inferFuelTier(event)).toBe(tier);
});

test("a race from before the tiers gets one unless its flag was set by hand", () => {
  const tiers = [
    { distance_m: 18_000, long_event: 1, expected_min: 400 },
    { distance_m: 21_000, long_event: 0 },
    { distance_m: 10_000, long_event: 1 },
  ].map(reinferLegacyRaceTier);
  expect(tiers).toEqual(["long", null, null]);
});

test("the most important race with a begun plan drives, then the earliest", () => {
  const today = "2026-06-08";
  const b = race({ priority: "B" });
  const a = race({ priority: "A", fuel_tier: "ultra", date: "2026-06-14" });
  const laterA = { ...a, date: "2026-06-15" };
  const none = race({ date: today });
  expect(pickDrivingEvent([b, none, laterA, a], today)).toBe(a);
  expect(pickDrivingEvent([none, race({ priority: "C" })], today)?.priority).toBe("C");
  expect(pickDrivingEvent([none, { ...none }], today)).toBe(none);
  expect(pickDrivingEvent([b], "2026-06-07")).toBeNull();

  const unfit: Partial<FuelEvent>[] = [
    { fuel_plan: false },
    { kind: "session" },
    { deleted_at: "2026-06-01T08:00:00.000Z" },
    { date: "2026-06-07" },
  ];
  expect(pickDrivingEvent(unfit.map(race), today)).toBeNull();
});

test("pre-event mode follows its event until that is gone", () => {
  const today = "2026-06-05";
  const ultra = race({ fuel_tier: "ultra" });
  expect(planProfilePatch(ultra, profile("ultra"))).toBeNull();
  expect(planProfilePatch(ultra, profile("long"))).toEqual({
    pre_event_active: true,
    pre_event_date: RACE_DAY,
    pre_event_tier: "ultra",
  });

  const stops = (after: FuelEvent | null, before: FuelEvent | null = ultra) =>
    stopsDrivingPlan(profile("ultra"), before, after, today);
  expect(stops({ ...ultra, priority: "A" })).toBe(false);
  expect(stops(race(), race({ date: "2026-06-20" }))).toBe(false);
  expect(stops(ultra, null)).toBe(false);
  expect(stops(null)).toBe(true);
  expect(stops({ ...ultra, fuel_plan: false })).toBe(true);
  expect(stops({ ...ultra, date: "2026-06-11" })).toBe(true);
  expect(stops({ ...ultra, fuel_tier: "short" })).toBe(true);

  const otherOnTheDay = race({ priority: "C" });
  expect(removedDrivingPlan(profile(), [ultra], [otherOnTheDay])).toBe(false);
  expect(removedDrivingPlan(profile(), [ultra], [{ ...ultra, date: "2026-06-11" }])).toBe(true);
});

test("pre-event mode lasts through the race day", () => {
  const isOver = (date: string, changes: Partial<Profile> = {}) =>
    isPreEventExpired({ ...profile(), ...changes }, date);
  expect([RACE_DAY, "2026-06-11"].map((date) => isOver(date))).toEqual([false, true]);
  expect(isOver("2026-06-11", { pre_event_active: false })).toBe(false);
});

test("ten days of recovery follow an ultra event, once", () => {
  const patch = postEventRecoveryPatch(profile("ultra"), "2026-06-20");
  expect(patch).toMatchObject({
    recovery_days: 10,
    recovery_start_date: "2026-06-11",
    recovery_end_date: "2026-06-20",
  });
  expect(postEventRecoveryPatch(profile("ultra"), "2026-06-21")).toBeNull();
  expect(postEventRecoveryPatch({ ...profile("ultra"), ...patch }, "2026-06-12")).toBeNull();
  expect(postEventRecoveryPatch(profile("long"), "2026-06-11")).toBeNull();
});

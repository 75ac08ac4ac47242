import type { FuelTier } from "@/records/fuelTiers";
import { daysBetweenISO, shiftDay } from "@/values/dates";

/** The cap on fibre in the last days before an event. */
const FUEL_FIBER_TARGET_G = 15;

/** What a day of a fuel plan changes about eating. */
export interface FuelStep {
  phase: "race" | "ramp" | "load" | "pause" | "none";
  /** Carbohydrate in grams per kg of body weight. */
  carbsPerKg: number | null;
  fiberG: number | null;
  pauseDeficit: boolean;
}

export const NONE_STEP: FuelStep = {
  phase: "none",
  carbsPerKg: null,
  fiberG: null,
  pauseDeficit: false,
};

/** Days are counted back from the event, which is day 0; both ends of a range belong to it. */
export interface FuelPreset {
  pauseDays: number;
  fiberDays: number;
  carbs: { minD: number; maxD: number; perKg: number; phase: "ramp" | "load" }[];
  /** Days of recovery mode after the event. */
  recoveryDays: number;
}

export const FUEL_PRESETS: Record<FuelTier, FuelPreset> = {
  short: { pauseDays: 1, fiberDays: 1, carbs: [], recoveryDays: 0 },
  medium: {
    pauseDays: 1,
    fiberDays: 1,
    carbs: [{ minD: 0, maxD: 1, perKg: 7, phase: "load" }],
    recoveryDays: 0,
  },
  long: {
    pauseDays: 2,
    fiberDays: 2,
    carbs: [{ minD: 0, maxD: 2, perKg: 10, phase: "load" }],
    recoveryDays: 0,
  },
  ultra: {
    pauseDays: 7,
    fiberDays: 2,
    carbs: [
      { minD: 3, maxD: 5, perKg: 7, phase: "ramp" },
      { minD: 0, maxD: 2, perKg: 10, phase: "load" },
    ],
    recoveryDays: 10,
  },
};

export function getFuelStep(
  tier: FuelTier | null,
  eventDate: string | null,
  date: string,
): FuelStep {
  if (!tier || !eventDate) return NONE_STEP;
  const daysLeft = daysBetweenISO(date, eventDate);
  return daysLeft < 0 ? NONE_STEP : stepOfDay(tier, daysLeft);
}

function stepOfDay(tier: FuelTier, daysLeft: number): FuelStep {
  const { carbs, pauseDays, fiberDays } = FUEL_PRESETS[tier];
  const range = carbs.find(({ minD, maxD }) => minD <= daysLeft && daysLeft <= maxD);
  const pauseDeficit = daysLeft <= pauseDays;
  const fiberG = daysLeft <= fiberDays ? FUEL_FIBER_TARGET_G : null;
  const restingPhase = pauseDeficit || fiberG !== null ? "pause" : "none";
  return {
    phase: daysLeft === 0 ? "race" : (range?.phase ?? restingPhase),
    carbsPerKg: range?.perKg ?? null,
    fiberG,
    pauseDeficit,
  };
}

/** The first day that the plan of an event changes. */
export function getFuelPlanStart(tier: FuelTier, eventDate: string): string {
  return shiftDay(eventDate, -spanDays(tier));
}

function spanDays(tier: FuelTier): number {
  const { carbs, pauseDays, fiberDays } = FUEL_PRESETS[tier];
  return Math.max(pauseDays, fiberDays, ...carbs.map(({ maxD }) => maxD));
}

export interface FuelRun extends FuelStep {
  from: string;
  to: string;
}

/** The plan of an event, day after day, with equal days in a row as one run. */
export function buildFuelTimeline(tier: FuelTier, eventDate: string): FuelRun[] {
  const runs: FuelRun[] = [];
  for (let daysLeft = spanDays(tier); daysLeft >= 0; daysLeft--) {
    const date = shiftDay(eventDate, -daysLeft);
    const step = stepOfDay(tier, daysLeft);
    const lastRun = runs.at(-1);
    if (lastRun && isSameStep(lastRun, step)) lastRun.to = date;
    else runs.push({ ...step, from: date, to: date });
  }
  return runs;
}

function isSameStep(a: FuelStep, b: FuelStep): boolean {
  return (
    a.phase === b.phase &&
    a.carbsPerKg === b.carbsPerKg &&
    a.fiberG === b.fiberG &&
    a.pauseDeficit === b.pauseDeficit
  );
}

/** Which badge a day of the plan gets. */
export function fuelBadgeKind(step: FuelStep): "pause" | "short" | "ramp" | "load" {
  if (step.carbsPerKg === null) return step.fiberG === null ? "pause" : "short";
  return step.phase === "ramp" ? "ramp" : "load";
}

import { KCAL_PER_CARB } from "@/values/energy";
import { isFiniteNumber, roundWhole } from "@/values/numbers";
import type { PlanSport } from "./planSports";
import type { TrainingIntensity } from "./trainingIntensities";

const MIN_SIMILAR_ACTIVITIES = 3;
const MAX_SIMILAR_ACTIVITIES = 12;

/** The activities' sport for each sport of a plan. */
const ACTIVITY_SPORTS: Record<PlanSport, string> = {
  run: "run",
  bike: "ride",
  swim: "swim",
  weights: "workout",
};
const INTENSITY_PCT: Record<TrainingIntensity, number> = {
  easy: 65,
  moderate: 80,
  hard: 90,
  race: 95,
};

export interface PlannedEffort {
  sport: PlanSport;
  intensity: TrainingIntensity;
  durationMin: number;
}

/** A past activity. */
export interface ActivityEnergySample {
  sport: string;
  movingTimeS: number;
  intensityPct?: number | null;
  kcal: number;
  carbsG: number;
  /** The carbohydrate is only assumed, see `isAssumedCarbs`. */
  carbsAssumed: boolean;
}

export interface SessionEnergyEstimate {
  kcal: number;
  /** The share of the energy that comes from carbohydrate. */
  carbPct: number;
  /** Only set when most of the evidence had assumed carbohydrate. */
  carbAssumed?: true;
}

/** The energy of a planned session, judged by similar past activities; null without enough of them. */
export function estimateSessionEnergy(
  effort: PlannedEffort,
  samples: readonly ActivityEnergySample[],
): SessionEnergyEstimate | null {
  if (!(effort.durationMin > 0)) return null;
  const similar = samples
    .filter((sample) => isSimilar(sample, effort))
    .map((sample) => compare(sample, effort))
    .sort((a, b) => a.gap - b.gap)
    .slice(0, MAX_SIMILAR_ACTIVITIES);
  if (similar.length < MIN_SIMILAR_ACTIVITIES) return null;

  const weightedSum = (amountOf: (sample: ActivityEnergySample) => number) =>
    similar.reduce((sum, { sample, weight }) => sum + amountOf(sample) * weight, 0);
  const totalKcal = weightedSum((sample) => sample.kcal);
  const carbKcal = weightedSum((sample) => Math.min(sample.kcal, KCAL_PER_CARB * sample.carbsG));
  const assumedKcal = weightedSum((sample) => (sample.carbsAssumed ? sample.kcal : 0));

  const exactKcal = (totalKcal * effort.durationMin) / weightedSum(movingMinutes);
  const kcal = roundWhole(exactKcal / 10) * 10;
  if (kcal <= 0) return null;
  return {
    kcal,
    carbPct: roundWhole(Math.min(100, Math.max(0, (carbKcal * 100) / totalKcal))),
    ...(2 * assumedKcal > totalKcal && { carbAssumed: true }),
  };
}

function isSimilar(sample: ActivityEnergySample, { sport, durationMin }: PlannedEffort): boolean {
  const durationRatio = movingMinutes(sample) / durationMin;
  return (
    sample.sport === ACTIVITY_SPORTS[sport] &&
    sample.kcal > 0 &&
    sample.movingTimeS > 0 &&
    durationRatio >= 0.625 &&
    durationRatio <= 1.6
  );
}

/** How much a sample counts, and how far it is from the planned effort. */
function compare(sample: ActivityEnergySample, { intensity, durationMin }: PlannedEffort) {
  if (!isFiniteNumber(sample.intensityPct)) return { sample, weight: 0.5, gap: 100 };
  const intensityGap = Math.abs(sample.intensityPct - INTENSITY_PCT[intensity]);
  return {
    sample,
    weight: Math.max(0.2, 1 - intensityGap / 30),
    gap: intensityGap + Math.abs(movingMinutes(sample) - durationMin) / 10,
  };
}

function movingMinutes(sample: ActivityEnergySample): number {
  return sample.movingTimeS / 60;
}

/** The grams of an activity without a figure of its own: all of its energy from carbohydrate. */
export function assumedCarbsFromKcal(kcal: number): number {
  return kcal / KCAL_PER_CARB;
}

/** The grams of a session's estimate; without a share, all of the energy counts as carbohydrate. */
export function estimatedCarbsG(kcal: number, carbPct: number | null): number {
  return assumedCarbsFromKcal((kcal * (carbPct ?? 100)) / 100);
}

export function isAssumedCarbs(kcal: number, carbsG: number): boolean {
  return Math.abs(carbsG - assumedCarbsFromKcal(kcal)) <= 0.1;
}

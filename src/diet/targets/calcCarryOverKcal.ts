import { roundWhole } from "@/values/numbers";

/** The days looked back on; a surplus or a shortfall is spread over as many. */
export const CARRY_WINDOW_DAYS = 3;
/** Eaten above a day's target without counting as over-eating. */
const CARRY_DEADBAND_KCAL = 300;
/** A day counts as under-eaten below this share of its target. */
const CARRY_UNDER_EAT_PCT = 0.75;
/** The most that is carried over, as a share of today's target. */
const CARRY_CAP_PCT = 0.1;

/** A logged day and what it should have been. */
export interface CarryOverDay {
  eatenKcal: number;
  targetKcal: number;
}

interface CarryOverInputs {
  /** Oldest first. */
  days: readonly CarryOverDay[];
  /** Today's target before the carry-over. */
  targetKcal: number;
  deficitKcal: number;
  rmr: number;
  isTrainingDay: boolean;
  skip: boolean;
}

/** What today may have more, or should have less, after the last days; in whole kcal. */
export function calcCarryOverKcal(inputs: CarryOverInputs): number {
  const { targetKcal, deficitKcal, skip } = inputs;
  const days = inputs.days.slice(-CARRY_WINDOW_DAYS);
  if (skip || days.length === 0) return 0;

  const capKcal = targetKcal * CARRY_CAP_PCT;
  const lessKcal = Math.min(sum(days, surplusKcal) / CARRY_WINDOW_DAYS, capKcal);
  // Making up for hunger brings today to maintenance at most.
  const moreKcal = Math.min(
    sum(days, shortfallKcal) / CARRY_WINDOW_DAYS,
    capKcal,
    Math.max(0, deficitKcal),
  );
  // Should an amount be no number, nothing is carried over.
  return roundWhole(limitLowering(moreKcal - lessKcal, inputs)) || 0;
}

/** Training is not paid for with hunger, and no day goes below the resting rate. */
function limitLowering(
  carryOverKcal: number,
  { targetKcal, rmr, isTrainingDay }: CarryOverInputs,
): number {
  const roomKcal = isTrainingDay ? 0 : Math.max(0, targetKcal - rmr);
  return Math.max(carryOverKcal, -roomKcal);
}

function surplusKcal({ eatenKcal, targetKcal }: CarryOverDay): number {
  return Math.max(0, eatenKcal - targetKcal - CARRY_DEADBAND_KCAL);
}

function shortfallKcal({ eatenKcal, targetKcal }: CarryOverDay): number {
  return eatenKcal < targetKcal * CARRY_UNDER_EAT_PCT ? targetKcal - eatenKcal : 0;
}

function sum(days: readonly CarryOverDay[], kcalOf: (day: CarryOverDay) => number): number {
  return days.reduce((total, day) => total + kcalOf(day), 0);
}

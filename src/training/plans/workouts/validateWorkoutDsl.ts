import { formatWorkoutDsl } from "./formatWorkoutDsl";
import { parseWorkoutDsl } from "./parseWorkoutDsl";
import { repairWorkoutDsl } from "./repairWorkoutDsl";
import type { WorkoutBlock } from "./workout.types";
import { estimateDslDurationMin, stagesOf } from "./workoutDuration";

interface WorkoutValidation {
  ok: boolean;
  /** As it is stored; of a rejected workout the text as it came. */
  text: string;
  repaired: boolean;
  /** Written for the AI, which gets to correct them. */
  errors: string[];
}

const MAX_DEVIATION = 0.25;

/** Repairs and checks a workout that the AI wrote for a session of `durationMin` minutes. */
export function validateWorkoutDsl(
  text: string,
  { durationMin }: { durationMin?: number } = {},
): WorkoutValidation {
  const reject = (errors: string[]) => ({ ok: false, text, repaired: false, errors });
  if (text.trim() === "") return reject(["empty workout description"]);

  const { blocks, errors } = repairWorkoutDsl(text);
  if (errors.length > 0) return reject(errors);

  const durationError = checkDuration(blocks, durationMin ?? 0);
  if (durationError) return reject([durationError]);

  const canonical = formatWorkoutDsl(blocks);
  const strictErrors = parseWorkoutDsl(canonical).errors;
  if (strictErrors.length > 0) return reject(strictErrors);
  return { ok: true, text: canonical, repaired: canonical !== text.trimEnd(), errors: [] };
}

function checkDuration(blocks: readonly WorkoutBlock[], plannedMin: number): string | null {
  const hasDistance = blocks.flatMap(stagesOf).some(({ distanceKm }) => distanceKm !== null);
  if (hasDistance || !(plannedMin > 0)) return null;
  const minutes = estimateDslDurationMin(blocks);
  const deviation = Math.abs(minutes - plannedMin) / plannedMin;
  if (deviation <= MAX_DEVIATION + 1e-9) return null;
  const shown = Math.round(minutes * 10) / 10;
  const percent = Math.round(deviation * 100);
  return `duration ${shown} min deviates ${percent}% from planned ${plannedMin} min (max 25%)`;
}

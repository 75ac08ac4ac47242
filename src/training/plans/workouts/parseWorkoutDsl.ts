import { isWorkoutLine, readBlocks } from "./readBlocks";
import type { WorkoutBlock } from "./workout.types";

/**
 * The text language in which intervals.icu reads workouts:
 *
 *     - warmup 10m z1-z2 hr
 *
 *     4x
 *     - go 4m z4-z5 hr
 *     - walk 2m z1-z2 hr
 *
 *     - cooldown 0.5km 6:30 Pace
 *
 * Without errors there is at least one block.
 */
export function parseWorkoutDsl(text: string): { blocks: WorkoutBlock[]; errors: string[] } {
  if (text.trim() === "") return { blocks: [], errors: ["empty workout description"] };
  const lines = text.split(/\r?\n/).map((line, index) => ({ number: index + 1, text: line }));
  const known = lines.filter((line) => isWorkoutLine(line.text));
  const unknown = lines.filter((line) => !isWorkoutLine(line.text));
  const { blocks, errors } = readBlocks(known, { strict: true });
  return {
    blocks,
    errors: [...unknown.map(({ number }) => `line ${number}: not a stage or repeat`), ...errors],
  };
}

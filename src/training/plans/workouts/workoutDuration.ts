import { repairWorkoutDsl } from "./repairWorkoutDsl";
import type { WorkoutBlock, WorkoutStage } from "./workout.types";

/** The minutes of the stages that have a duration; 0 for a text that is no workout. */
export function estimateDslDurationMin(workout: readonly WorkoutBlock[] | string): number {
  if (typeof workout === "string") {
    const { blocks, errors } = repairWorkoutDsl(workout);
    return errors.length > 0 ? 0 : estimateDslDurationMin(blocks);
  }
  const seconds = workout.reduce(
    (sum, block) => sum + secondsOf(stagesOf(block)) * (block.kind === "repeat" ? block.count : 1),
    0,
  );
  return seconds / 60;
}

export function stagesOf(block: WorkoutBlock): WorkoutStage[] {
  return block.kind === "repeat" ? block.stages : [block.stage];
}

function secondsOf(stages: readonly WorkoutStage[]): number {
  return stages.reduce((sum, { durationSec }) => sum + (durationSec ?? 0), 0);
}

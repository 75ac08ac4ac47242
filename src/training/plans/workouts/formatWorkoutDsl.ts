import type { WorkoutBlock, WorkoutStage } from "./workout.types";

/** The one way in which workouts are stored; `parseWorkoutDsl` accepts it. */
export function formatWorkoutDsl(blocks: readonly WorkoutBlock[]): string {
  return blocks.map(formatBlock).join("\n\n");
}

function formatBlock(block: WorkoutBlock): string {
  if (block.kind === "stage") return formatStage(block.stage);
  return [`${block.count}x`, ...block.stages.map(formatStage)].join("\n");
}

function formatStage({ name, amount, intensity: { type, value } }: WorkoutStage): string {
  return `- ${name} ${amount} ${value} ${type === "hr" ? "hr" : "Pace"}`;
}

/** How the ids begin under which the workouts of a week are written to intervals.icu. */
export function workoutIdPrefix(planId: string, weekIndex: number): string {
  return `fenmora-${planId}-w${weekIndex}-`;
}

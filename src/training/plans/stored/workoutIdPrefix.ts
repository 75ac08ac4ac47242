/** How the ids begin under which the workouts of a week are written to intervals.icu. */
export function workoutIdPrefix(planId: string, weekIndex: number): string {
  return `${planPrefix(planId)}w${weekIndex}-`;
}

/** Whether a workout of intervals.icu was written there for a plan, but not for this one. */
export function isOfOtherPlan(externalId: string | null | undefined, planId: string): boolean {
  return externalId?.startsWith(APP_PREFIX) === true && !externalId.startsWith(planPrefix(planId));
}

const APP_PREFIX = "fenmora-";

function planPrefix(planId: string): string {
  return `${APP_PREFIX}${planId}-`;
}

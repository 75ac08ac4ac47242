export const PLAN_SPORTS = ["run", "bike", "swim", "weights"] as const;

export type PlanSport = (typeof PLAN_SPORTS)[number];

/** What a stored plan holds when its sports were not chosen: all of them. */
export const DEFAULT_PLAN_SPORTS_JSON = JSON.stringify(PLAN_SPORTS);

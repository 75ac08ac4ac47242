export const PLAN_LEVELS = ["beginner", "intermediate", "advanced"] as const;

export type PlanLevel = (typeof PLAN_LEVELS)[number];

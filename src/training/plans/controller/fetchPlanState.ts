import { getActivePlan, getPlan, getPlanEvent, listWeeks } from "@/db/tables/trainingPlans";
import type { Database } from "@/platform/database/database.types";
import type { PlanState } from "./planController.types";

/** The plan with this id, or the active one without an id. */
export async function fetchPlanState(db: Database, planId: string | null): Promise<PlanState> {
  const plan = await (planId === null ? getActivePlan(db) : getPlan(db, planId));
  return {
    plan,
    weeks: plan ? await listWeeks(db, plan.id) : [],
    event: plan && (await getPlanEvent(db, plan)),
  };
}

/**
 * The read of a screen, for `useLiveRead`. Without an id it keeps to the plan that it first found, also
 * once that has ended.
 */
export function planReader(planId: string | null): (db: Database) => Promise<PlanState> {
  let shownId = planId;
  return async (db) => {
    let state = await fetchPlanState(db, shownId);
    // Deleted meanwhile: there may be a new one.
    if (!state.plan && planId === null && shownId) state = await fetchPlanState(db, null);
    shownId = planId ?? state.plan?.id ?? null;
    return state;
  };
}

import { getPlan, getPlanEvent, setPlanEventDate } from "@/db/tables/trainingPlans";
import type { Database } from "@/platform/database/database.types";
import { planWeeks } from "../periodization/planWeeks";

/** An event may be moved once its plan is running: the plan then leads up to the new day. */
export function followPlanEvent(db: Database, planId: string): Promise<void> {
  return db.transaction(async (tx) => {
    const plan = await getPlan(tx, planId);
    if (plan?.status !== "active" || !plan.event_date) return;
    const event = await getPlanEvent(tx, plan);
    if (!event || event.date === plan.event_date) return;
    await setPlanEventDate(tx, planId, event.date, planWeeks(plan.start_date, event.date));
  });
}

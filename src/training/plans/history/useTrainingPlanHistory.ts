import { useDatabase } from "@/db/live/DatabaseProvider";
import { useLiveRead } from "@/db/live/useLiveRead";
import { listAllWeeks, listPlanEvents, listPlans } from "@/db/tables/trainingPlans";
import type { Database } from "@/platform/database/database.types";
import type { TrainingPlanRow } from "@/records/rows.types";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";
import { groupPlans } from "../facts/groupPlans";
import { type PlanFacts, planFacts } from "../facts/planFacts";
import { planTargetName } from "../facts/planTargetName";
import { deleteTrainingPlan } from "../lifecycle/deleteTrainingPlan";

export interface PlanHistoryEntry {
  plan: TrainingPlanRow;
  /** What the plan is called; empty when its event is gone. */
  target: string;
  facts: PlanFacts;
}

/** All plans, with what was generated for them. */
export function useTrainingPlanHistory() {
  const db = useDatabase();
  const { value, status, reload } = useLiveRead(readHistory);
  const remove = (plan: TrainingPlanRow) =>
    deleteTrainingPlan(db, plan).catch(tellSaveFailure("deleteTrainingPlan"));
  return {
    loaded: value !== undefined,
    failed: status === "failed",
    reload,
    active: value?.active ?? [],
    ended: value?.ended ?? [],
    remove,
  };
}

async function readHistory(db: Database) {
  const plans = await listPlans(db);
  const events = await listPlanEvents(db, plans);
  const weeks = await listAllWeeks(db);
  const toEntry = (plan: TrainingPlanRow): PlanHistoryEntry => {
    const event = events.find(({ id }) => id === plan.target_event_id);
    return {
      // The plan itself only hears of a moved event when it is opened.
      plan: { ...plan, event_date: event?.date ?? plan.event_date },
      target: planTargetName(plan, event?.name ?? null),
      facts: planFacts(weeks.filter(({ plan_id }) => plan_id === plan.id)),
    };
  };
  const { active, ended } = groupPlans(plans);
  return { active: active.map(toEntry), ended: ended.map(toEntry) };
}

import { useDatabase } from "@/db/DatabaseProvider";
import { getPlanEvent, listPlans, listWeeks } from "@/db/trainingPlans";
import { useLiveRead } from "@/db/useLiveRead";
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
  const { active, ended } = groupPlans(await listPlans(db));
  const readEntries = (plans: readonly TrainingPlanRow[]) =>
    Promise.all(plans.map((plan) => readEntry(db, plan)));
  return { active: await readEntries(active), ended: await readEntries(ended) };
}

async function readEntry(db: Database, plan: TrainingPlanRow): Promise<PlanHistoryEntry> {
  const event = await getPlanEvent(db, plan);
  return {
    plan,
    target: planTargetName(plan, event?.name ?? null),
    facts: planFacts(await listWeeks(db, plan.id)),
  };
}

import { useLiveRead } from "@/db/live/useLiveRead";
import { getActivePlan } from "@/db/tables/trainingPlans";
import type { Database } from "@/platform/database/database.types";

/** The id of the active training plan, null without one, undefined until the first look. */
export function useActivePlanId(): string | null | undefined {
  const { status, value } = useLiveRead(getActivePlanId);
  return value === undefined && status === "failed" ? null : value;
}

async function getActivePlanId(db: Database): Promise<string | null> {
  const plan = await getActivePlan(db);
  return plan?.id ?? null;
}

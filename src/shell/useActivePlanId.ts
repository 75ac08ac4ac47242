import { useFocusEffect } from "expo-router";
import { useCallback, useState } from "react";
import { useDatabase } from "@/db/DatabaseProvider";
import { getActivePlan } from "@/db/trainingPlans";

/**
 * The id of the active training plan, null without one, undefined until the first look. It looks
 * again each time the screen gains focus.
 */
export function useActivePlanId(): string | null | undefined {
  const db = useDatabase();
  const [planId, setPlanId] = useState<string | null>();

  useFocusEffect(
    useCallback(() => {
      let isCurrent = true;
      const answer = (id: string | null) => isCurrent && setPlanId(id);
      getActivePlan(db).then(
        (plan) => answer(plan?.id ?? null),
        () => answer(null),
      );
      return () => {
        isCurrent = false;
      };
    }, [db]),
  );
  return planId;
}

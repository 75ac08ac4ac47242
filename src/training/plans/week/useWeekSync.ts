import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { useToday } from "@/diet/day/useToday";
import type { TrainingPlanWeekRow } from "@/records/rows.types";
import type { TrainingPlanController } from "../controller/planController.types";
import { canSyncWeek, isWeekSynced } from "../gates/weekState";
import { useHasWorkoutsToRemove } from "../lifecycle/useHasWorkoutsToRemove";
import type { PullAfter } from "./usePullAfterWrite";

/** Writes a week to intervals.icu or deletes it there, if there is anything to write or delete. */
export function useWeekSync(
  plan: TrainingPlanController,
  week: TrainingPlanWeekRow | null,
  pullAfter: PullAfter,
) {
  const { t } = useTranslation();
  const today = useToday();
  const synced = isWeekSynced(week);
  const canClear = useHasWorkoutsToRemove(week ? [week] : [], today);
  if (!week || plan.plan?.status !== "active" || !plan.canRegenerate(week)) return undefined;
  // A failed write of the latest week comes first, and has a button of its own.
  if (plan.unwritten === plan.latest) return undefined;
  const hasWork = synced ? canClear : canSyncWeek(week, today);
  if (!hasWork) return undefined;

  const { week_index: weekIndex } = week;
  const connected = plan.intervalsConnected;
  const connect = () => router.push("/settings?tab=integrations");
  const writtenText = t("trainings.plan.syncedDone", { week: weekIndex });
  const clearedText = t("trainings.plan.clearedDone", { week: weekIndex });
  const write = () => pullAfter(plan.syncWeek(weekIndex), { intro: writtenText });
  const clear = () => pullAfter(plan.clearSynced(weekIndex), { intro: clearedText });
  return {
    synced,
    connected,
    onSync: connected ? write : connect,
    onClearSynced: connected ? clear : connect,
  };
}

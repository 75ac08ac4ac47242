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
  const hasWork = synced ? canClear : canSyncWeek(week, today);
  const isOpen = plan.plan?.status === "active" && plan.unwritten !== plan.latest;
  if (!week || !isOpen || !hasWork || !plan.canRegenerate(week)) return undefined;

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

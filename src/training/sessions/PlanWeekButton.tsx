import { router } from "expo-router";
import Clipboard from "lucide-react-native/icons/clipboard";
import { useCallback } from "react";
import { useTranslation } from "react-i18next";
import { useLiveRead } from "@/db/live/useLiveRead";
import {
  findPlanWeekForActivity,
  findPlanWeekForSession,
  type PlanWeekRef,
} from "@/db/tables/trainingPlans";
import type { Database } from "@/platform/database/database.types";
import { HeaderIconButton } from "@/ui/header/HeaderIconButton";
import { useColors } from "@/ui/theme/theme";
import { buildRoute } from "@/values/buildRoute";

interface PlanWeekButtonProps {
  /** The id of a synced session on intervals.icu. */
  sessionEventId?: string | null;
  /** The id of an activity there, for which the session is looked up that it completed. */
  activityId?: string | null;
  /** Closes what would stay over the plan. */
  onBeforeNavigate?: () => void;
}

/** For a header: opens the week of the training plan that something belongs to, if there is one. */
export function PlanWeekButton(props: PlanWeekButtonProps) {
  const { t } = useTranslation();
  const { sub } = useColors();
  const week = usePlanWeek(props);
  if (!week) return null;
  const open = () => {
    props.onBeforeNavigate?.();
    router.push(buildRoute("/training-plan-week", { ...week }));
  };
  return (
    <HeaderIconButton
      icon={<Clipboard size={22} color={sub} />}
      accessibilityLabel={t("events.openPlanWeek")}
      onPress={open}
    />
  );
}

function usePlanWeek({ sessionEventId, activityId }: PlanWeekButtonProps): PlanWeekRef | null {
  const read = useCallback(
    async (db: Database) => {
      if (sessionEventId) return findPlanWeekForSession(db, sessionEventId);
      return activityId ? findPlanWeekForActivity(db, activityId) : null;
    },
    [sessionEventId, activityId],
  );
  const { value, status } = useLiveRead(read);
  // Until then the value can be that of something else.
  return (status === "loaded" && value) || null;
}

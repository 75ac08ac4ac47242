import Trash2 from "lucide-react-native/icons/trash-2";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { TrainingPlanRow } from "@/records/rows.types";
import { Badge } from "@/ui/lists/Badge";
import { RowCard } from "@/ui/lists/RowCard";
import { SwipeableRow } from "@/ui/lists/SwipeableRow";
import { useColors } from "@/ui/theme/theme";
import { fmtDateInSentence, fmtShortDate, toLocale } from "@/values/dates";
import { endedDate } from "../facts/planDates";
import type { PlanHistoryEntry } from "./useTrainingPlanHistory";

interface TrainingPlanHistoryRowProps extends PlanHistoryEntry {
  onPress: () => void;
  onDelete: () => void;
}

export function TrainingPlanHistoryRow({
  plan,
  target,
  facts,
  onPress,
  onDelete,
}: TrainingPlanHistoryRowProps) {
  const { t } = useTranslation();
  const { swipeIcon, swipeDanger } = useColors();
  const isActive = plan.status === "active";
  const title = target || t("trainings.new.summaryNone");
  const remove = {
    key: "delete",
    icon: <Trash2 size={20} color={swipeIcon} />,
    backgroundColor: swipeDanger,
    accessibilityLabel: t("common.delete"),
    confirm: {
      title: t("trainings.history.deleteTitle"),
      message: t(
        isActive ? "trainings.history.deleteActiveMessage" : "trainings.history.deleteMessage",
      ),
      confirmLabel: t("common.delete"),
    },
    onPress: onDelete,
  };
  const generated = [
    t("trainings.history.weeksCount", { count: facts.weeks }),
    t("trainings.history.sessionsCount", { count: facts.sessions }),
  ];
  return (
    <SwipeableRow leftActions={[remove]}>
      <RowCard chevron onPress={onPress} accessibilityLabel={title}>
        <View className="flex-row items-start gap-2">
          <Text
            numberOfLines={2}
            className="flex-1 text-[15px] font-semibold leading-5 text-foreground"
          >
            {title}
          </Text>
          <StatusBadge isActive={isActive} />
        </View>
        <Text className="text-xs text-muted">{usePeriod(plan)}</Text>
        <Text className="text-xs text-muted">{generated.join(" · ")}</Text>
      </RowCard>
    </SwipeableRow>
  );
}

function StatusBadge({ isActive }: { isActive: boolean }) {
  const { t } = useTranslation();
  const { success } = useColors();
  return isActive ? (
    <Badge label={t("trainings.history.active")} bgColor={success} textClassName="text-white" />
  ) : (
    <Badge
      label={t("trainings.history.endedBadge")}
      bgClassName="bg-border"
      textClassName="text-muted"
    />
  );
}

/** From the start to the day it ended, or to its event. It may have ended before it began. */
function usePeriod(plan: TrainingPlanRow): string {
  const { t, i18n } = useTranslation();
  const locale = toLocale(i18n.language);
  const from = fmtShortDate(plan.start_date, locale);
  const end = endedDate(plan) ?? plan.event_date;
  return end && end >= plan.start_date
    ? t("trainings.history.range", { from, to: fmtShortDate(end, locale) })
    : t("trainings.history.since", { from: fmtDateInSentence(plan.start_date, locale) });
}

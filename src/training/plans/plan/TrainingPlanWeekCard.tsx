import ClipboardCheck from "lucide-react-native/icons/clipboard-check";
import CloudCheck from "lucide-react-native/icons/cloud-check";
import CloudOff from "lucide-react-native/icons/cloud-off";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { Badge } from "@/ui/lists/Badge";
import { RowCard } from "@/ui/lists/RowCard";
import { useColors } from "@/ui/theme/theme";
import type { PhaseName } from "../periodization/weekPhase";
import { PhaseBadge } from "../week/PhaseBadge";
import { phaseLabel } from "../week/phaseLabel";
import { useTrainingWeekRange } from "../week/useTrainingWeekRange";

interface TrainingPlanWeekCardProps {
  weekIndex: number;
  phase: PhaseName;
  weekStart: string;
  /** The plan stands in this week. */
  current: boolean;
  hasSummary: boolean;
  /** The summary was made before the week ended. */
  summaryOutdated: boolean;
  synced: boolean;
  /** The week still has to be written to intervals.icu. */
  writeFailed: boolean;
  onPress: () => void;
}

export function TrainingPlanWeekCard(props: TrainingPlanWeekCardProps) {
  const { t } = useTranslation();
  const { success, warning, sub, danger } = useColors();
  const { weekIndex, phase, weekStart, hasSummary, summaryOutdated, synced, writeFailed } = props;
  const title = t("trainings.plan.weekTitle", { week: weekIndex });
  const range = useTrainingWeekRange(weekStart);
  const CloudIcon = synced ? CloudCheck : CloudOff;
  const spoken = [
    ...[title, range, phaseLabel(t, phase)],
    props.current && t("trainings.plan.currentWeekA11y"),
    hasSummary && t("trainings.plan.summaryReady"),
    summaryOutdated && t("trainings.plan.summaryOutdated"),
    t(synced ? "trainings.plan.synced" : "trainings.plan.notSynced"),
    writeFailed && t("trainings.plan.notWritten"),
  ];
  return (
    <RowCard chevron onPress={props.onPress} accessibilityLabel={spoken.filter(Boolean).join(", ")}>
      <View className="flex-row flex-wrap items-center justify-between gap-x-3 gap-y-1">
        <View className="gap-0.5">
          <View className="flex-row items-center gap-1.5">
            {hasSummary && <ClipboardCheck size={16} color={summaryOutdated ? warning : success} />}
            <CloudIcon size={16} color={synced ? success : sub} />
            <Text className="text-[15px] font-semibold leading-5 text-foreground">{title}</Text>
          </View>
          <Text className="text-xs text-muted">{range}</Text>
        </View>
        <View className="items-end gap-1">
          <PhaseBadge phase={phase} label={phaseLabel(t, phase)} />
          {writeFailed && (
            <Badge
              label={t("trainings.plan.notWritten")}
              bgColor={danger}
              textClassName="text-white"
            />
          )}
        </View>
      </View>
    </RowCard>
  );
}

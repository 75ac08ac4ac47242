import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { Badge } from "@/ui/lists/Badge";
import { Card } from "@/ui/lists/Card";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MutedText } from "@/ui/MutedText";
import type { PhaseName } from "../periodization/weekPhase";
import { PhaseBadge } from "../week/PhaseBadge";
import { phaseLabel } from "../week/phaseLabel";

interface TrainingPlanOverviewCardProps {
  target: string;
  /** The week in which the plan stands, or stood when it ended. */
  week: number;
  /** Null for a plan without an end. */
  totalWeeks: number | null;
  phase: PhaseName;
  ended: boolean;
}

/** What a plan is for, and how far it has come. */
export function TrainingPlanOverviewCard(props: TrainingPlanOverviewCardProps) {
  const { t } = useTranslation();
  const { target, phase, ended } = props;
  return (
    <Card className="gap-1.5">
      <View className="flex-row flex-wrap items-start gap-x-3 gap-y-1.5">
        <View className="min-w-[50%] flex-1">
          <SectionHeader uppercase label={t("trainings.plan.targetLabel")} className="mb-0.5" />
          <Text numberOfLines={3} className="text-[17px] font-semibold leading-6 text-foreground">
            {target}
          </Text>
        </View>
        {ended ? (
          <Badge
            size="large"
            label={t("trainings.history.endedBadge")}
            bgClassName="bg-border"
            textClassName="text-muted"
          />
        ) : (
          <PhaseBadge size="large" phase={phase} label={phaseLabel(t, phase)} />
        )}
      </View>
      <MutedText size="small">{useWeekLine(props)}</MutedText>
    </Card>
  );
}

function useWeekLine({ week, totalWeeks: total }: TrainingPlanOverviewCardProps): string {
  const { t } = useTranslation();
  if (total === null) return t("trainings.plan.weekRolling", { week });
  return t(week > total ? "trainings.plan.weekAfter" : "trainings.plan.weekOf", { week, total });
}

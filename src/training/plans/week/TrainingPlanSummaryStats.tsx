import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { Card } from "@/ui/lists/Card";
import { fmtShortDate, toLocale } from "@/values/dates";
import { roundWhole } from "@/values/numbers";
import { formatMinutes } from "../facts/formatMinutes";
import type { WeekSummary } from "../stored/weekSummary";

/** What was really done in a week, and what the coach says of it. */
export function TrainingPlanSummaryStats({ summary }: { summary: WeekSummary }) {
  const { t, i18n } = useTranslation();
  const locale = toLocale(i18n.language);
  const { weekStart, weekEnd, planned, totalLoad, avgHr, aiText } = summary;
  const stats: [label: string, value: string | number | null][] = [
    [t("trainings.plan.stats.sessions"), summary.sessionCount],
    [t("trainings.plan.stats.time"), formatMinutes(summary.totalMinutes)],
    [t("trainings.plan.stats.planned"), `${planned.done}/${planned.total}`],
    [t("trainings.plan.stats.load"), totalLoad > 0 ? roundWhole(totalLoad) : null],
    [t("trainings.plan.stats.avgHr"), avgHr === null ? null : roundWhole(avgHr)],
  ];
  return (
    <Card className="gap-3">
      <Text className="text-xs text-muted">
        {[weekStart, weekEnd]
          .filter(Boolean)
          .map((date) => fmtShortDate(date, locale))
          .join(" – ")}
      </Text>
      <View className="flex-row flex-wrap gap-y-3">
        {stats.map(([label, value]) =>
          value === null ? null : <Stat key={label} label={label} value={value} />,
        )}
      </View>
      {aiText ? <Text className="text-sm leading-5 text-foreground">{aiText}</Text> : null}
    </Card>
  );
}

function Stat({ label, value }: { label: string; value: string | number }) {
  return (
    <View accessible className="w-1/3 pr-2">
      <Text className="text-[17px] font-semibold leading-6 text-foreground">{value}</Text>
      <Text className="text-xs text-muted">{label}</Text>
    </View>
  );
}

import { memo } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { DatedWeight } from "@/db/tables/weightEntries";
import { Card } from "@/ui/lists/Card";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MutedText } from "@/ui/MutedText";
import { useColors } from "@/ui/theme/theme";
import { getWeekStart, toLocale } from "@/values/dates";
import { TrendBarChart } from "../charts/TrendBarChart";
import { withUnit } from "../formatNumber";
import { KeyValueRow } from "../KeyValueRow";
import { useNumberFormats } from "../useNumberFormats";
import type { WeekBucket } from "../weekMaths";
import { isLoggedWeek, weekBars } from "./weekBars";
import { weightChange } from "./weightChange";

interface DeficitTrendCardProps {
  buckets: readonly WeekBucket[];
  currentWeek: string;
  /** The oldest first. */
  weights: readonly DatedWeight[];
}

/** What was saved up each week, and what it did to the weight. Needs two weeks of both. */
export const DeficitTrendCard = memo(function DeficitTrendCard({
  buckets,
  currentWeek,
  weights,
}: DeficitTrendCardProps) {
  const { t } = useTranslation();
  const { signed } = useNumberFormats();
  const weighedWeeks = new Set(weights.map(({ date }) => getWeekStart(date)));
  if (weighedWeeks.size < 2 || buckets.length < 2) return null;
  const change = weightChange(weights);
  return (
    <View>
      <SectionHeader label={t("stats.trendsDeficitTitle")} />
      <Card className="pb-2">
        <Text className="mb-2 text-xs text-muted">{t("stats.trendsDeficitSub")}</Text>
        {buckets.some(isLoggedWeek) ? (
          <DeficitChart buckets={buckets} currentWeek={currentWeek} />
        ) : (
          <MutedText>{t("stats.trendsNoData")}</MutedText>
        )}
        <View className="mt-3">
          <KeyValueRow
            label={t("stats.trendsWeightChangeRow")}
            value={withUnit(signed(change ?? 0, 1), t("stats.unitKg"))}
          />
        </View>
      </Card>
    </View>
  );
});

type DeficitChartProps = Pick<DeficitTrendCardProps, "buckets" | "currentWeek">;

const DeficitChart = memo(function DeficitChart({ buckets, currentWeek }: DeficitChartProps) {
  const { t, i18n } = useTranslation();
  const { success, danger, info } = useColors();
  const logged = buckets.filter(isLoggedWeek);
  const isSurplus = ({ deficitKcal }: WeekBucket) => deficitKcal < 0;
  const surpluses = logged.filter(isSurplus);
  return (
    <TrendBarChart
      bars={weekBars(logged, currentWeek, toLocale(i18n.language), (week) => ({
        value: week.deficitKcal,
        color: isSurplus(week) ? danger : success,
      }))}
      line={logged.map(({ plannedDeficitKcal }) => plannedDeficitKcal)}
      lineColor={info}
      legend={[
        ...(surpluses.length < logged.length
          ? [{ label: t("stats.trendsDeficitLabel"), color: success }]
          : []),
        ...(surpluses.length > 0 ? [{ label: t("stats.trendsSurplusLabel"), color: danger }] : []),
        { label: t("stats.trendsPlannedLabel"), color: info, dashed: true },
      ]}
    />
  );
});

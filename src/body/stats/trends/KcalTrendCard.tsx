import { memo } from "react";
import { useTranslation } from "react-i18next";
import { ActivityIndicator, View } from "react-native";
import { Card } from "@/ui/lists/Card";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MutedText } from "@/ui/MutedText";
import { useColors } from "@/ui/theme/theme";
import { toLocale } from "@/values/dates";
import { roundWhole } from "@/values/numbers";
import { TrendBarChart } from "../charts/TrendBarChart";
import { SectionHint } from "../SectionHint";
import { useNumberFormats } from "../useNumberFormats";
import { mean, type WeekBucket } from "../weekMaths";
import { isLoggedWeek, weekBars } from "./weekBars";

interface KcalTrendCardProps {
  buckets: readonly WeekBucket[];
  currentWeek: string;
  /** The average of the logged days, 0 without any. */
  goalKcal: number;
  loading: boolean;
}

export const KcalTrendCard = memo(function KcalTrendCard({
  buckets,
  currentWeek,
  goalKcal,
  loading,
}: KcalTrendCardProps) {
  const { t } = useTranslation();
  const { tabTint } = useColors();
  const { plain } = useNumberFormats();
  const hasLogged = buckets.some(isLoggedWeek);
  return (
    <View>
      <SectionHeader
        label={t("stats.trendsKcalTitle")}
        action={
          hasLogged &&
          roundWhole(goalKcal) > 0 && (
            <SectionHint>{t("stats.trendsKcalTargetHint", { value: plain(goalKcal) })}</SectionHint>
          )
        }
      />
      <Card>
        {/* It keeps its room while the next range is loading. */}
        <View className={loading ? "opacity-0" : ""}>
          {hasLogged ? (
            <KcalChart buckets={buckets} currentWeek={currentWeek} />
          ) : (
            <MutedText>{t("stats.trendsNoData")}</MutedText>
          )}
        </View>
        {loading && (
          <View className="absolute inset-0 items-center justify-center">
            <ActivityIndicator size="small" color={tabTint} />
          </View>
        )}
      </Card>
    </View>
  );
});

type KcalChartProps = Pick<KcalTrendCardProps, "buckets" | "currentWeek">;

const KcalChart = memo(function KcalChart({ buckets, currentWeek }: KcalChartProps) {
  const { t, i18n } = useTranslation();
  const { tabTint, danger, info } = useColors();
  const logged = buckets.filter(isLoggedWeek);
  const isOver = ({ avgTarget, avgKcal }: WeekBucket) => avgTarget > 0 && avgKcal > avgTarget;
  const bars = weekBars(logged, currentWeek, toLocale(i18n.language), (week) => ({
    value: week.avgKcal,
    color: isOver(week) ? danger : tabTint,
  }));
  const line = targetLine(logged);
  return (
    <TrendBarChart
      bars={bars}
      line={line}
      lineColor={info}
      legend={[
        { label: t("stats.trendsAvgLabel"), color: tabTint },
        ...(logged.some(isOver) ? [{ label: t("stats.overTargetLabel"), color: danger }] : []),
        ...(line ? [{ label: t("stats.targetLabel"), color: info, dashed: true }] : []),
      ]}
    />
  );
});

/** A week without a target has the average of the others; none when no week has one. */
function targetLine(weeks: readonly WeekBucket[]): number[] | undefined {
  const targets = weeks.map(({ avgTarget }) => avgTarget).filter((target) => target > 0);
  if (targets.length === 0) return undefined;
  return weeks.map(({ avgTarget }) => avgTarget || mean(targets));
}

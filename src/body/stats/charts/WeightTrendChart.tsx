import { useTranslation } from "react-i18next";
import { View } from "react-native";
import type { WeightEntryRow } from "@/records/rows.types";
import { MutedText } from "@/ui/MutedText";
import { mixHex } from "@/ui/theme/palette";
import { useColors } from "@/ui/theme/theme";
import { movingAverageByDate } from "../movingAverageByDate";
import { useNumberFormats } from "../useNumberFormats";
import { ChartLegend } from "./ChartLegend";
import { fillGaps } from "./fillGaps";
import { LineChart } from "./LineChart";
import { closeWeightAxis, percentAxis, weightAxis } from "./weightAxis";

type WeightPoint = Pick<WeightEntryRow, "date" | "weight_kg" | "muscle_pct" | "fat_pct">;

interface WeightTrendChartProps {
  /** The oldest first. They stand at equal distances, whatever time lies between them. */
  data: readonly WeightPoint[];
  /** With one line of the legend. */
  height?: number;
}

const LEGEND_HEIGHT = 28;

/** How a weight goes: beside its average or, where it is known, beside what the body is made of. */
export function WeightTrendChart({ data, height = 120 }: WeightTrendChartProps) {
  const { t } = useTranslation();
  if (data.length < 2) {
    return <MutedText>{t("addWeight.trendNotEnoughData")}</MutedText>;
  }
  const hasParts = data.some(({ muscle_pct, fat_pct }) => muscle_pct !== null || fat_pct !== null);
  const Chart = hasParts ? CompositionChart : AverageChart;
  return (
    <View>
      <Chart data={data} height={height - LEGEND_HEIGHT} />
    </View>
  );
}

type ChartProps = Required<WeightTrendChartProps>;

function AverageChart({ data, height }: ChartProps) {
  const { t } = useTranslation();
  const { tabTint, sub, card } = useColors();
  const weights = data.map(({ weight_kg }) => weight_kg);
  const averages = movingAverageByDate(
    data.map(({ date, weight_kg }) => ({ date, value: weight_kg })),
  );
  const { plain } = useNumberFormats();
  const formatKg = (kg: number) => plain(kg, Number.isInteger(kg) ? 0 : 1);
  return (
    <>
      <LineChart
        height={height}
        left={{ axis: weightAxis(weights), format: formatKg, color: tabTint }}
        lines={[
          {
            values: weights,
            color: mixHex(card, sub, 0.6),
            thickness: 1,
            dots: { radius: 2, color: sub },
          },
          {
            values: averages,
            color: tabTint,
            thickness: 2.5,
            dots: { radius: 4.5, color: tabTint, onlyLast: true },
          },
        ]}
      />
      <ChartLegend
        items={[
          { label: t("stats.trendsWeightAvgLabel"), color: tabTint, dashed: true },
          { label: t("stats.trendsWeighInsLabel"), color: sub },
        ]}
      />
    </>
  );
}

function CompositionChart({ data, height }: ChartProps) {
  const { t } = useTranslation();
  const { tabTint, success, chartFat, sub } = useColors();
  const weights = data.map(({ weight_kg }) => weight_kg);
  const axis = closeWeightAxis(weights);
  const percents = percentAxis(axis);
  const { plain } = useNumberFormats();
  return (
    <>
      <LineChart
        height={height}
        left={{ axis, format: (kg) => plain(kg, 1), color: tabTint }}
        right={{ axis: percents, format: (percent) => `${plain(percent)}%`, color: sub }}
        lines={[
          { values: weights, color: tabTint, thickness: 2 },
          {
            values: fillGaps(data.map(({ muscle_pct }) => muscle_pct)),
            axis: percents,
            color: success,
            thickness: 1.5,
          },
          {
            values: fillGaps(data.map(({ fat_pct }) => fat_pct)),
            axis: percents,
            color: chartFat,
            thickness: 1.5,
          },
        ]}
      />
      <ChartLegend
        items={[
          { label: t("addWeight.weightKg"), color: tabTint },
          { label: t("addWeight.musclePct"), color: success, dashed: true },
          { label: t("addWeight.fatPct"), color: chartFat, dashed: true },
        ]}
      />
    </>
  );
}

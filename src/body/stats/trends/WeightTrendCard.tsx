import { memo } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { DatedWeight } from "@/db/tables/weightEntries";
import { Card } from "@/ui/lists/Card";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { WeightTrendChart } from "../charts/WeightTrendChart";
import { SectionHint } from "../SectionHint";
import { useNumberFormats } from "../useNumberFormats";
import { weightChange } from "./weightChange";

const WEIGHT_CHART_HEIGHT = 130;

interface WeightTrendCardProps {
  /** The oldest first. */
  weights: readonly DatedWeight[];
  weeks: number;
}

export const WeightTrendCard = memo(function WeightTrendCard({
  weights,
  weeks,
}: WeightTrendCardProps) {
  const { t } = useTranslation();
  const { plain, signed } = useNumberFormats();
  const newest = weights.at(-1);
  const change = weightChange(weights);
  return (
    <View>
      <SectionHeader
        label={t("stats.trendsWeightTitle")}
        action={
          newest &&
          change !== null && (
            <SectionHint>
              <Text className="text-foreground">
                {`${plain(newest.weight_kg, 1)} ${t("stats.unitKg")}`}
              </Text>
              <Text>
                {` · ${t("stats.trendsWeightChangeHint", { change: signed(change, 1), weeks })}`}
              </Text>
            </SectionHint>
          )
        }
      />
      <Card>
        <WeightTrendChart
          data={weights.map((weight) => ({ ...weight, muscle_pct: null, fat_pct: null }))}
          height={WEIGHT_CHART_HEIGHT}
        />
      </Card>
    </View>
  );
});

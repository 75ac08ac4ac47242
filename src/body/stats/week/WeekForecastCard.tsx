import { useTranslation } from "react-i18next";
import { Card } from "@/ui/lists/Card";
import { useColors } from "@/ui/theme/theme";
import { dimWhileLoading } from "../dimWhileLoading";
import { withUnit } from "../formatNumber";
import { KeyValueRow } from "../KeyValueRow";
import { useNumberFormats } from "../useNumberFormats";
import { balanceKey } from "./balanceKey";

interface WeekForecastCardProps {
  projectedTotal: number;
  /** By how much that is more than the week's budget. */
  vsBudget: number;
  forecastDeficit: number;
  forecastWeightChangeKg: number;
  daysLeft: number;
}

/** What the week comes to when its rest goes as planned. */
export const WeekForecastCard = dimWhileLoading(function WeekForecastCard(
  props: WeekForecastCardProps,
) {
  const { projectedTotal, vsBudget, forecastDeficit, forecastWeightChangeKg, daysLeft } = props;
  const { t } = useTranslation();
  const { success, danger } = useColors();
  const { plain, signed } = useNumberFormats();
  const kcal = t("stats.unitKcal");
  const weightChange = withUnit(signed(forecastWeightChangeKg, 2), t("stats.unitKg"));
  return (
    <Card className="py-1">
      <KeyValueRow
        first
        label={t("stats.forecastProjectedTotalLabel")}
        value={withUnit(plain(projectedTotal), kcal)}
      />
      <KeyValueRow
        label={t("stats.forecastVsBudgetLabel")}
        value={withUnit(signed(vsBudget), kcal)}
        color={vsBudget > 0 ? danger : success}
      />
      <KeyValueRow
        label={t(balanceKey("forecast", forecastDeficit))}
        value={`${withUnit(plain(Math.abs(forecastDeficit)), kcal)} ≈ ${weightChange}`}
        color={forecastDeficit < 0 ? danger : success}
      />
      <KeyValueRow label={t("stats.forecastDaysLeftLabel")} value={plain(daysLeft)} />
    </Card>
  );
});

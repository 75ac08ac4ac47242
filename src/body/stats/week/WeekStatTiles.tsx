import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { Card } from "@/ui/lists/Card";
import { useColors } from "@/ui/theme/theme";
import { textColor } from "../colorStyles";
import { dimWhileLoading } from "../dimWhileLoading";
import { withUnit } from "../formatNumber";
import { useNumberFormats } from "../useNumberFormats";
import { balanceKey } from "./balanceKey";

interface WeekStatTilesProps {
  avgKcal: number;
  loggedDays: number;
  daysOverTarget: number;
  weekDeficit: number;
  weekWeightChangeKg: number;
}

export const WeekStatTiles = dimWhileLoading(function WeekStatTiles(props: WeekStatTilesProps) {
  const { avgKcal, loggedDays, daysOverTarget, weekDeficit, weekWeightChangeKg } = props;
  const { t } = useTranslation();
  const { success, danger } = useColors();
  const { plain, signed } = useNumberFormats();
  return (
    <View className="flex-row gap-2">
      <Tile label={t("stats.avgPerDay")} value={plain(avgKcal)} detail={t("stats.unitKcal")} />
      <Tile
        label={t("stats.overTargetLabel")}
        value={plain(daysOverTarget)}
        suffix={t("stats.overOfDays", { total: loggedDays })}
      />
      <Tile
        label={t(balanceKey("week", weekDeficit))}
        value={plain(Math.abs(weekDeficit))}
        color={weekDeficit < 0 ? danger : success}
        detail={`${t("stats.unitKcal")} ≈ ${withUnit(signed(weekWeightChangeKg, 2), t("stats.unitKg"))}`}
      />
    </View>
  );
});

interface TileProps {
  label: string;
  value: string;
  color?: string;
  /** Follows the value. */
  suffix?: string;
  /** Stands under it. */
  detail?: string;
}

function Tile({ label, value, color, suffix, detail }: TileProps) {
  return (
    <Card accessible padding="sm" className="flex-1">
      <Text className="text-[10px] font-semibold uppercase tracking-[0.5px] text-muted">
        {label}
      </Text>
      <Text className="mt-1 text-lg font-bold text-foreground" style={textColor(color)}>
        {value}
        {suffix && <Text className="text-xs font-normal text-muted">{` ${suffix}`}</Text>}
      </Text>
      {detail && <Text className="text-[11px] text-muted">{detail}</Text>}
    </Card>
  );
}

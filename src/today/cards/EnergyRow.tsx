import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { DayFigures } from "@/today/figures/calcDayFigures";
import { AnimatedNumber } from "@/ui/amounts/AnimatedNumber";
import { useColors } from "@/ui/theme/theme";
import { UNKNOWN } from "@/values/numbers";

/** What was burned, the balance, and what is left of the target. */
export function EnergyRow({ figures }: { figures: DayFigures }) {
  const { burnedKcal, net, remaining, previewActive, raceLevel } = figures;
  const { t } = useTranslation();
  const colors = useColors();
  const isOver = remaining !== null && remaining < 0;
  const plainColor = isOver ? colors.tabTint : colors.text;
  return (
    <>
      <View className="flex-row">
        <EnergyCol label={t("today.burned")} value={burnedKcal} valueColor={colors.success} />
        <Line />
        <EnergyCol label={t("today.net")} value={net} />
        <Line />
        <EnergyCol
          label={t(isOver ? "today.over" : "today.left")}
          value={isOver ? -remaining : remaining}
          valueColor={previewActive ? colors.simulation : plainColor}
        />
      </View>
      {raceLevel === "soft" && (
        <Text className="mt-4 text-[13px] leading-[18px] text-info">
          {t("raceMode.softWarning")}
        </Text>
      )}
    </>
  );
}

interface EnergyColProps {
  label: string;
  value: number | null;
  valueColor?: string;
}

function EnergyCol({ label, value, valueColor }: EnergyColProps) {
  const { text } = useColors();
  const valueProps = {
    className: "text-[17px] font-bold",
    style: { color: valueColor ?? text },
  };
  return (
    <View accessible className="flex-1 items-center gap-0.5">
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        className="text-[11px] font-semibold uppercase tracking-wider text-muted"
      >
        {label}
      </Text>
      {value === null ? (
        <Text {...valueProps}>{UNKNOWN}</Text>
      ) : (
        <AnimatedNumber value={value} {...valueProps} />
      )}
    </View>
  );
}

function Line() {
  return <View className="my-0.5 w-px bg-border" />;
}

import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import {
  CompactBar,
  CompactMacroBars,
  type DayMacros,
  hasMacroTargets,
} from "@/today/macros/CompactMacroBars";
import { Card } from "@/ui/lists/Card";
import { Divider } from "@/ui/lists/Divider";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { useColors } from "@/ui/theme/theme";
import { roundAmount, roundWhole } from "@/values/numbers";

interface DailyImpactCardProps {
  /** What is eaten already. */
  beforeKcal: number;
  /** What is about to be added. */
  entryKcal: number;
  targetKcal: number | null;
  macros?: DayMacros;
  className?: string;
}

/** What the day's target leaves after one more food. */
export function DailyImpactCard({
  beforeKcal,
  entryKcal,
  targetKcal,
  macros,
  className,
}: DailyImpactCardProps) {
  const { t } = useTranslation();
  const total = roundAmount(beforeKcal + entryKcal);
  const target = targetKcal === null ? "—" : roundWhole(targetKcal);
  return (
    <Card className={className}>
      <SectionHeader
        uppercase
        label={t("addEntry.dailyImpact")}
        className="mb-1"
        action={
          <Text className="shrink text-right text-xs text-muted">
            <Text className="font-semibold text-foreground">{total}</Text>
            {` / ${target} ${t("addEntry.kcalUnit")}`}
          </Text>
        }
      />
      <Text
        // The bars say it with their amounts.
        aria-hidden
        className="mb-1 text-right text-[9px] font-semibold uppercase tracking-[0.6px] text-muted"
      >
        {t("today.left")}
      </Text>
      {/* Each row keeps its distance from a next one. */}
      <View className="-mb-2">
        <DayRow beforeKcal={beforeKcal} entryKcal={entryKcal} targetKcal={targetKcal} />
        {hasMacroTargets(macros) && (
          <>
            <Divider className="mb-3 mt-1" />
            <CompactMacroBars macros={macros} />
          </>
        )}
      </View>
    </Card>
  );
}

type Day = Pick<DailyImpactCardProps, "beforeKcal" | "entryKcal" | "targetKcal">;

function DayRow({ beforeKcal, entryKcal, targetKcal }: Day) {
  const { t } = useTranslation();
  const colors = useColors();
  const total = roundAmount(beforeKcal + entryKcal);
  const share = (kcal: number) => (targetKcal ? kcal / targetKcal : 0);
  return (
    <CompactBar
      barHeight={8}
      label={t("addEntry.calories")}
      unit={t("addEntry.kcalUnit")}
      consumed={beforeKcal}
      goal={targetKcal ?? undefined}
      left={targetKcal === null ? null : roundWhole(targetKcal - total)}
      fill={share(beforeKcal)}
      color={colors.tabTint}
      gradientEndColor={colors.tabTintLight}
      stackedValue={entryKcal}
      stackedFill={share(entryKcal)}
      stackedColor={colors.simulation}
      textColor={colors.text}
      subColor={colors.sub}
      trackColor={colors.divider}
    />
  );
}

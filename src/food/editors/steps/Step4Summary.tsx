import { View } from "react-native";
import { DailyImpactCard } from "@/food/portion/DailyImpactCard";
import { EnergySummaryCard } from "@/food/portion/EnergySummaryCard";
import type { EntryTotals } from "@/food/portion/entryTotals";
import { MacroSummaryGrid } from "@/food/portion/MacroSummaryGrid";
import type { DayMacros } from "@/today/macros/CompactMacroBars";

interface Step4SummaryProps {
  /** What the day holds without this food. The effect on the day shows if this and the next are given. */
  beforeKcal?: number;
  entryKcal?: number;
  targetKcal?: number | null;
  impactMacros?: DayMacros;
  calculated: EntryTotals;
  className?: string;
}

/** What a food is about to do to the day, and where its energy comes from. */
export function Step4Summary({
  beforeKcal,
  entryKcal,
  targetKcal = null,
  impactMacros,
  calculated,
  className = "",
}: Step4SummaryProps) {
  return (
    <View className={`gap-4 ${className}`}>
      {beforeKcal !== undefined && entryKcal !== undefined && (
        <DailyImpactCard
          beforeKcal={beforeKcal}
          entryKcal={entryKcal}
          targetKcal={targetKcal}
          macros={impactMacros}
        />
      )}
      <EnergySummaryCard {...calculated} weight={calculated.totalWeight} />
      <MacroSummaryGrid totals={calculated} />
    </View>
  );
}

import type { ComponentProps } from "react";
import { View } from "react-native";
import { DailyImpactCard } from "@/food/portion/DailyImpactCard";
import { EnergySummaryCard } from "@/food/portion/EnergySummaryCard";
import type { EntryTotals } from "@/food/portion/entryTotals";
import { MacroSummaryGrid } from "@/food/portion/MacroSummaryGrid";

interface Step4SummaryProps {
  calculated: EntryTotals;
  /** None for a food that isn't logged. */
  impact?: ComponentProps<typeof DailyImpactCard>;
}

/** What a food is about to do to the day, and where its energy comes from. */
export function Step4Summary({ calculated, impact }: Step4SummaryProps) {
  return (
    <View className="gap-4">
      {impact && <DailyImpactCard {...impact} />}
      <EnergySummaryCard {...calculated} weight={calculated.totalWeight} />
      <MacroSummaryGrid totals={calculated} />
    </View>
  );
}

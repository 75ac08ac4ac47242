import { useState } from "react";
import { View } from "react-native";
import { DailyImpactCard } from "@/food/portion/DailyImpactCard";
import { EnergySummaryCard } from "@/food/portion/EnergySummaryCard";
import { checkMacroWeight, computeCalculated } from "@/food/portion/entryTotals";
import { MacroSummaryGrid } from "@/food/portion/MacroSummaryGrid";
import { PortionMacroCard } from "@/food/portion/PortionMacroCard";
import { NumberStepper } from "@/ui/amounts/NumberStepper";

const OATMEAL = {
  kcalPer100: "372",
  fatPer100: "7.2",
  carbsPer100: "58.4",
  proteinPer100: "13",
  fiberPer100: "9.9",
  macroMode: "per100",
  pieces: "1",
} as const;
const EATEN = { fat: 40, carbs: 180, protein: 90, fiber: 12 };
const TARGETS = { fat: 65, carbs: 240, protein: 140, fiber: 30 };

export function PortionSection() {
  const [weight, setWeight] = useState("150");
  const calculated = computeCalculated({ ...OATMEAL, weight });
  const tooHeavy = computeCalculated({ ...OATMEAL, carbsPer100: "88.4", weight });
  if (!calculated || !tooHeavy) return null;
  return (
    <View className="gap-4">
      <NumberStepper
        label="Grams"
        value={weight}
        onChange={setWeight}
        unit="g"
        step={1}
        min={1}
        deltas={[-50, 50, 250]}
      />
      <PortionMacroCard
        label={`Total for ${weight} g`}
        kcal={calculated.kcal}
        totals={calculated}
        {...checkMacroWeight(calculated)}
        kcalUnit="kcal"
        per100gKcal={372}
      />
      <PortionMacroCard
        label="More than it weighs"
        kcal={tooHeavy.kcal}
        totals={tooHeavy}
        {...checkMacroWeight(tooHeavy)}
        kcalUnit="kcal"
      />
      <DailyImpactCard
        beforeKcal={1500}
        entryKcal={calculated.kcal}
        targetKcal={2000}
        macros={{ before: EATEN, entry: calculated, targets: TARGETS }}
      />
      <DailyImpactCard beforeKcal={1500} entryKcal={calculated.kcal} targetKcal={null} />
      <EnergySummaryCard {...calculated} weight={calculated.totalWeight} />
      <MacroSummaryGrid totals={calculated} />
      <EnergySummaryCard kcal={0} fat={0} carbs={0} protein={0} fiber={0} weight={0} />
    </View>
  );
}

import type { TFunction } from "i18next";
import { useRef } from "react";
import { useTranslation } from "react-i18next";
import { type TextInput, View } from "react-native";
import type { FoodForm } from "@/food/editors/foodEdits";
import { MACRO_MODE_OPTIONS } from "@/food/portion/amountChoices";
import { checkMacroWeight, type EntryTotals } from "@/food/portion/entryTotals";
import { PortionMacroCard } from "@/food/portion/PortionMacroCard";
import { MACROS } from "@/ui/amounts/macroList";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { Card } from "@/ui/lists/Card";
import { readAmount, roundWhole } from "@/values/numbers";
import { MacroFieldCard } from "./MacroFieldCard";

interface Step3MacrosProps {
  food: FoodForm;
  isLocked?: boolean;
  /** Explains a macro with a share of 100 % and more. */
  onPressPercentInfo?: () => void;
}

/** What a food contains. */
export function Step3Macros(props: Step3MacrosProps) {
  const { food, isLocked } = props;
  const { calculated } = food;
  const { t } = useTranslation();
  return (
    <View className="gap-4">
      <Card>
        <SegmentedControl
          options={MACRO_MODE_OPTIONS}
          value={food.macroMode}
          onChange={food.switchMacroMode}
          disabled={isLocked}
        />
      </Card>
      {calculated && (
        <PortionMacroCard
          label={portionLabel(calculated, food.weight, t)}
          kcal={calculated.kcal}
          totals={calculated}
          {...checkMacroWeight(calculated)}
          kcalUnit={t("addEntry.kcalUnit")}
          per100gKcal={food.per100gKcal}
        />
      )}
      <MacroFieldGrid {...props} />
    </View>
  );
}

function portionLabel({ totalWeight, pieces }: EntryTotals, weight: string, t: TFunction): string {
  return pieces > 1
    ? t("addEntry.totalForGPieces", { weight: roundWhole(totalWeight), pieces })
    : t("addEntry.totalForG", { weight: readAmount(weight) });
}

function MacroFieldGrid({ food, isLocked, onPressPercentInfo }: Step3MacrosProps) {
  const fields = {
    fat: { value: food.fatPer100, onChange: food.setFat, inputRef: useRef<TextInput>(null) },
    carbs: { value: food.carbsPer100, onChange: food.setCarbs, inputRef: useRef<TextInput>(null) },
    protein: {
      value: food.proteinPer100,
      onChange: food.setProtein,
      inputRef: useRef<TextInput>(null),
    },
    fiber: { value: food.fiberPer100, onChange: food.setFiber, inputRef: useRef<TextInput>(null) },
  };
  return (
    <View className="flex-row flex-wrap gap-3">
      {MACROS.map((macro, index) => {
        const next = MACROS[index + 1];
        return (
          <MacroFieldCard
            key={macro.key}
            macro={macro}
            {...fields[macro.key]}
            nextRef={next && fields[next.key].inputRef}
            totalKcal={readAmount(food.kcalPer100)}
            disabled={isLocked}
            onPressPercentInfo={onPressPercentInfo}
            className="min-w-[45%] flex-1"
          />
        );
      })}
    </View>
  );
}

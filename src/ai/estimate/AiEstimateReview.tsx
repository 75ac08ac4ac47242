import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { Step4Summary } from "@/food/editors/steps/Step4Summary";
import { WEIGHT_AMOUNT_PROPS } from "@/food/portion/amountChoices";
import { EntryRowBody } from "@/food/rows/EntryRowBody";
import type { AiEstimate, DishEstimate } from "@/records/estimate.types";
import { AmountCard } from "@/ui/amounts/AmountCard";
import { Card } from "@/ui/lists/Card";
import { RowCard } from "@/ui/lists/RowCard";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { useDebouncedValue } from "@/ui/useDebouncedValue";
import { useStableCallback } from "@/ui/useStableCallback";
import { readAmount, roundWhole } from "@/values/numbers";
import { withFoodGrams, withIngredientGrams } from "./scaleEstimate";

interface AiEstimateReviewProps {
  estimate: AiEstimate;
  /** What the day holds without it. */
  beforeKcal: number;
  targetKcal: number | null;
  onChange: (estimate: AiEstimate) => void;
}

/** Shows what an estimate says and does to the day. Its weights can be changed, and nothing else. */
export function AiEstimateReview({
  estimate,
  beforeKcal,
  targetKcal,
  onChange,
}: AiEstimateReviewProps) {
  const { t } = useTranslation();
  const weighing = useWeightEdit(estimate, onChange);
  const isFood = estimate.type === "food";
  const { grams, ...totals } = isFood ? estimate : estimate.totals;
  return (
    <View className="gap-4">
      {isFood ? (
        <RowCard chevron onPress={() => weighing.open(0)} className="">
          <View className="flex-row items-center gap-3">
            <Text numberOfLines={1} className={`flex-1 ${NAME_TYPE}`}>
              {estimate.name}
            </Text>
            <Text className="text-[15px] leading-5 text-muted">{`${roundWhole(grams)} g`}</Text>
          </View>
        </RowCard>
      ) : (
        <Card>
          <Text numberOfLines={1} className={NAME_TYPE}>
            {estimate.name}
          </Text>
        </Card>
      )}
      <Step4Summary
        calculated={{ ...totals, totalWeight: grams, pieces: isFood ? estimate.pieces : 1 }}
        impact={{ beforeKcal, entryKcal: totals.kcal, targetKcal }}
      />
      {!isFood && <Ingredients dish={estimate} onPress={weighing.open} />}
      {estimate.warnings.map((warning) => (
        <Text key={warning} className="text-[13px] leading-[18px] text-warning">
          {t(`pasteEstimate.warning.${warning}`)}
        </Text>
      ))}
      <BottomSheet
        visible={weighing.isOpen}
        title={t("pasteEstimate.weightSheetTitle")}
        onClose={weighing.close}
      >
        <AmountCard
          {...WEIGHT_AMOUNT_PROPS}
          label={t("addEntry.weightG")}
          value={weighing.weight}
          onChange={weighing.change}
        />
      </BottomSheet>
    </View>
  );
}

const NAME_TYPE = "text-[15px] font-semibold leading-5 text-foreground";

interface IngredientsProps {
  dish: DishEstimate;
  onPress: (index: number) => void;
}

function Ingredients({ dish, onPress }: IngredientsProps) {
  const { t } = useTranslation();
  const { ingredients } = dish;
  return (
    <View>
      <SectionHeader label={t("pasteEstimate.ingredientsLabel", { count: ingredients.length })} />
      {ingredients.map(({ grams, pieces, ...food }, index) => (
        <EntryRowBody
          // biome-ignore lint/suspicious/noArrayIndexKey: they neither move nor come and go.
          key={index}
          {...food}
          wrapName
          unit={t("addEntry.kcalUnit")}
          quantity={grams}
          hint={t("pasteEstimate.tapToAdjustWeight")}
          onPress={() => onPress(index)}
        />
      ))}
    </View>
  );
}

const SETTLING_MS = 300;

/**
 * The weight that is being changed: that of an ingredient of a dish, or of the whole food, whatever the
 * index. The estimate follows once it has settled.
 */
function useWeightEdit(estimate: AiEstimate, onChange: (estimate: AiEstimate) => void) {
  const [isOpen, setIsOpen] = useState(false);
  const [edit, setEdit] = useState<{ index: number; weight: string } | null>(null);
  const settled = useDebouncedValue(edit, SETTLING_MS);

  const apply = useStableCallback((change: typeof edit) => {
    const weighed = change && withWeight(estimate, change.index, readAmount(change.weight));
    if (weighed && weighed !== estimate) onChange(weighed);
  });
  // Not when the estimate changes: a new one has weights of its own.
  useEffect(() => apply(settled), [settled, apply]);

  return {
    isOpen,
    weight: edit?.weight ?? "",
    open: (index: number) => {
      setEdit({ index, weight: String(roundWhole(gramsOf(estimate, index))) });
      setIsOpen(true);
    },
    change: (weight: string) => setEdit((current) => current && { ...current, weight }),
    close: () => {
      // The user may log the estimate before the weight has settled.
      apply(edit);
      setIsOpen(false);
    },
  };
}

function gramsOf(estimate: AiEstimate, index: number): number {
  return estimate.type === "food" ? estimate.grams : (estimate.ingredients[index]?.grams ?? 0);
}

function withWeight(estimate: AiEstimate, index: number, grams: number): AiEstimate {
  if (grams === gramsOf(estimate, index)) return estimate;
  return estimate.type === "food"
    ? withFoodGrams(estimate, grams)
    : withIngredientGrams(estimate, index, grams);
}

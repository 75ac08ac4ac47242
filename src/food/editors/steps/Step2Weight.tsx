import { useTranslation } from "react-i18next";
import type { FoodForm } from "@/food/editors/foodEdits";
import { WEIGHT_AMOUNT_PROPS, weightLabelKey } from "@/food/portion/amountChoices";
import { AmountCard } from "@/ui/amounts/AmountCard";

/** How much of a food it is. */
export function Step2Weight({ food }: { food: FoodForm }) {
  const { t } = useTranslation();
  const { macroMode, pieceCount } = food;
  return (
    <AmountCard
      {...WEIGHT_AMOUNT_PROPS}
      label={t(weightLabelKey(macroMode, pieceCount))}
      value={food.weight}
      onChange={food.setWeight}
      showKcalAndPieces
      per100gKcal={food.per100gKcal}
      pieceCount={pieceCount}
      onChangePieces={(pieces) => food.setPieces(String(pieces))}
    />
  );
}

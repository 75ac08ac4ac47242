import { useTranslation } from "react-i18next";
import { WEIGHT_AMOUNT_PROPS, weightLabelKey } from "@/food/portion/amountChoices";
import type { MacroMode } from "@/records/rows.types";
import { AmountCard } from "@/ui/amounts/AmountCard";

interface Step2WeightProps {
  macroMode: MacroMode;
  /** A whole number from 1. */
  pieceCount: number;
  /** Grams of one piece, as a form field holds them. */
  weight: string;
  onChangeWeight: (weight: string) => void;
  /** null while it isn't known. */
  per100gKcal: number | null;
  onChangePieces: (pieces: number) => void;
}

/** How much of a food it is. */
export function Step2Weight({
  macroMode,
  pieceCount,
  weight,
  onChangeWeight,
  per100gKcal,
  onChangePieces,
}: Step2WeightProps) {
  const { t } = useTranslation();
  return (
    <AmountCard
      {...WEIGHT_AMOUNT_PROPS}
      label={t(weightLabelKey(macroMode, pieceCount))}
      value={weight}
      onChange={onChangeWeight}
      showKcalAndPieces
      per100gKcal={per100gKcal}
      pieceCount={pieceCount}
      onChangePieces={onChangePieces}
    />
  );
}

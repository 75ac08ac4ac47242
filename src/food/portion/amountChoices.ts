import type { ParseKeys } from "i18next";
import type { MacroMode } from "@/records/rows.types";

/** For the `SegmentedControl` that says what the typed amounts are those of. */
export const MACRO_MODE_OPTIONS = [
  { value: "per100", labelKey: "addEntry.per100g" },
  { value: "portion", labelKey: "addEntry.perPortion" },
] as const satisfies { value: MacroMode; labelKey: ParseKeys }[];

/** For the `AmountCard` of a food's weight. */
export const WEIGHT_AMOUNT_PROPS = {
  unit: "g",
  step: 1,
  min: 1,
  deltas: [-25, -10, 10, 25],
  presets: [
    { labelKey: "addEntry.weightPresetSmall", value: 100 },
    { labelKey: "addEntry.weightPresetMedium", value: 150 },
    { labelKey: "addEntry.weightPresetLarge", value: 250 },
    { labelKey: "addEntry.weightPresetXl", value: 400 },
  ],
  sliderTicks: [0, 100, 150, 250, 400],
  sliderStep: 5,
} as const;

const WEIGHT_LABEL_KEYS = {
  per100: { one: "addEntry.weightG", several: "addEntry.weightPerPieceG" },
  portion: { one: "addEntry.portionWeightG", several: "addEntry.weightPerPortionG" },
} as const satisfies Record<MacroMode, Record<"one" | "several", ParseKeys>>;

export function weightLabelKey(mode: MacroMode, pieceCount: number): ParseKeys {
  return WEIGHT_LABEL_KEYS[mode][pieceCount > 1 ? "several" : "one"];
}

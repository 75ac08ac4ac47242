import { readNumber } from "@/values/numbers";

/** The form's fields as they are typed: the weight in kg, its parts in percent. */
export interface WeightInputs {
  weight: string;
  muscle: string;
  fat: string;
  visceral: string;
}

interface CheckedWeight {
  ok: true;
  weight: number;
  /** Null when it isn't given. */
  muscle: number | null;
  fat: number | null;
  visceral: number | null;
}

export type WeightErrorKey = "addWeight.enterValidWeight" | "addWeight.enterValidPercent";

export function validateWeightInputs(
  inputs: WeightInputs,
): CheckedWeight | { ok: false; errorKey: WeightErrorKey } {
  const weight = readNumber(inputs.weight);
  if (weight === null || weight <= 0) return { ok: false, errorKey: "addWeight.enterValidWeight" };
  const muscle = readPercent(inputs.muscle);
  const fat = readPercent(inputs.fat);
  const visceral = readPercent(inputs.visceral);
  if (muscle === undefined || fat === undefined || visceral === undefined) {
    return { ok: false, errorKey: "addWeight.enterValidPercent" };
  }
  return { ok: true, weight, muscle, fat, visceral };
}

/** Null for an empty field, undefined for what is no percentage. */
function readPercent(text: string): number | null | undefined {
  if (text.trim() === "") return null;
  const percent = readNumber(text);
  return percent !== null && percent >= 0 && percent <= 100 ? percent : undefined;
}

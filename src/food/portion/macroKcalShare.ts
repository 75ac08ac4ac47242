import type { Palette } from "@/ui/theme/palette";
import { KCAL_PER_CARB, KCAL_PER_FAT, KCAL_PER_FIBER, KCAL_PER_PROTEIN } from "@/values/energy";
import { roundWhole } from "@/values/numbers";

/** Where the energy of a food comes from; the total has that of the fibre in it. */
interface MacroKcalShare {
  fatKcal: number;
  carbsKcal: number;
  proteinKcal: number;
  totalMacroKcal: number;
}

export function computeMacroKcalShare(fat = 0, carbs = 0, protein = 0, fiber = 0): MacroKcalShare {
  const fatKcal = fat * KCAL_PER_FAT;
  const carbsKcal = carbs * KCAL_PER_CARB;
  const proteinKcal = protein * KCAL_PER_PROTEIN;
  const totalMacroKcal = fatKcal + carbsKcal + proteinKcal + fiber * KCAL_PER_FIBER;
  return { fatKcal, carbsKcal, proteinKcal, totalMacroKcal };
}

interface DominantMacro {
  name: "fat" | "carbs" | "protein";
  color: string;
  bg: string;
  /** Its part of the energy, a whole number. */
  pct: number;
}

type MacroColors = Pick<
  Palette,
  "macroFat" | "macroFatBg" | "macroCarbs" | "macroCarbsBg" | "macroProtein" | "macroProteinBg"
>;

/** The macro with the most energy, the first of equal ones; null for a food without any. */
export function computeDominantMacro(
  { fatKcal, carbsKcal, proteinKcal, totalMacroKcal }: MacroKcalShare,
  colors: MacroColors,
): DominantMacro | null {
  const macros = [
    { name: "fat", kcal: fatKcal, color: colors.macroFat, bg: colors.macroFatBg },
    { name: "carbs", kcal: carbsKcal, color: colors.macroCarbs, bg: colors.macroCarbsBg },
    { name: "protein", kcal: proteinKcal, color: colors.macroProtein, bg: colors.macroProteinBg },
  ] as const;
  const { kcal, ...most } = macros.reduce((a, b) => (b.kcal > a.kcal ? b : a));
  if (totalMacroKcal <= 0 || kcal <= 0) return null;
  return { ...most, pct: roundWhole((kcal / totalMacroKcal) * 100) };
}

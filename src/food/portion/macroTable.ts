import type { ParseKeys } from "i18next";
import type { MacroGrams } from "@/records/macros.types";
import type { Palette } from "@/ui/theme/palette";
import { KCAL_PER_CARB, KCAL_PER_FAT, KCAL_PER_FIBER, KCAL_PER_PROTEIN } from "@/values/energy";

interface MacroLook {
  key: keyof MacroGrams;
  labelKey: ParseKeys;
  colorKey: keyof Palette;
  bgColorKey: keyof Palette;
  kcalPerGram: number;
}

/** The macros of a food in the order in which they are shown. */
export const MACRO_TABLE = [
  {
    key: "fat",
    labelKey: "addEntry.fat",
    colorKey: "macroFat",
    bgColorKey: "macroFatBg",
    kcalPerGram: KCAL_PER_FAT,
  },
  {
    key: "carbs",
    labelKey: "addEntry.carbs",
    colorKey: "macroCarbs",
    bgColorKey: "macroCarbsBg",
    kcalPerGram: KCAL_PER_CARB,
  },
  {
    key: "protein",
    labelKey: "addEntry.protein",
    colorKey: "macroProtein",
    bgColorKey: "macroProteinBg",
    kcalPerGram: KCAL_PER_PROTEIN,
  },
  {
    key: "fiber",
    labelKey: "addEntry.fiber",
    colorKey: "macroFiber",
    bgColorKey: "macroFiberBg",
    kcalPerGram: KCAL_PER_FIBER,
  },
] as const satisfies MacroLook[];

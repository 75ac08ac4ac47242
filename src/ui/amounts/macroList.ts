import { KCAL_PER_CARB, KCAL_PER_FAT, KCAL_PER_FIBER, KCAL_PER_PROTEIN } from "@/values/energy";

/** The macros in the order in which they always appear. */
export const MACROS = [
  {
    key: "fat",
    labelKey: "today.fat",
    colorKey: "macroFat",
    bgColorKey: "macroFatBg",
    kcalPerGram: KCAL_PER_FAT,
  },
  {
    key: "carbs",
    labelKey: "today.carbs",
    colorKey: "macroCarbs",
    bgColorKey: "macroCarbsBg",
    kcalPerGram: KCAL_PER_CARB,
  },
  {
    key: "protein",
    labelKey: "today.protein",
    colorKey: "macroProtein",
    bgColorKey: "macroProteinBg",
    kcalPerGram: KCAL_PER_PROTEIN,
  },
  {
    key: "fiber",
    labelKey: "today.fiber",
    colorKey: "macroFiber",
    bgColorKey: "macroFiberBg",
    kcalPerGram: KCAL_PER_FIBER,
  },
] as const;

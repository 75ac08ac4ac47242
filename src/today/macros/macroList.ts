/** The macros in the order in which they always appear. */
export const MACROS = [
  { key: "fat", labelKey: "today.fat", colorKey: "macroFat" },
  { key: "carbs", labelKey: "today.carbs", colorKey: "macroCarbs" },
  { key: "protein", labelKey: "today.protein", colorKey: "macroProtein" },
  { key: "fiber", labelKey: "today.fiber", colorKey: "macroFiber" },
] as const;

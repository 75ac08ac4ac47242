export interface MacroGrams {
  fat: number;
  carbs: number;
  protein: number;
  fiber: number;
}

/** Energy in kcal, the rest in grams; not rounded. */
export interface Totals extends MacroGrams {
  kcal: number;
}

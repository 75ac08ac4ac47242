/** A food that comes with the app. Energy in kcal and everything else in grams, per 100 g. */
export interface SystemFood {
  /** Its English name, which also identifies it. */
  en: string;
  pl: string;
  category: string;
  kcal: number;
  fat: number;
  carbs: number;
  protein: number;
  fiber: number;
  brand?: string | null;
  /** Link to the page of a packaged product. */
  source?: string | null;
}

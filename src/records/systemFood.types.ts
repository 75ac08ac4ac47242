import type { Per100Values } from "./totals";

/** A food that comes with the app. */
export interface SystemFood extends Per100Values {
  /** Its English name, which also identifies it. */
  en: string;
  pl: string;
  category: string;
  brand?: string | null;
  /** Link to the page of a packaged product. */
  source?: string | null;
}

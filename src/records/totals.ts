/** Grams. */
export interface MacroGrams {
  fat: number;
  carbs: number;
  protein: number;
  fiber: number;
}

/** What some food contains: its energy in kcal, and its macros; not rounded. */
export interface Totals extends MacroGrams {
  kcal: number;
}

/** The totals of 100 g. */
export type Per100Values = Totals;

/** Totals as the log, the basket and dishes store them. */
export interface TotalsColumns {
  kcal: number;
  protein_g: number;
  fat_g: number;
  carbs_g: number;
  fiber_g: number;
}

/** The totals of 100 g as the food library and the ingredients of dishes store them. */
export interface Per100Columns {
  kcal_per_100: number;
  protein_per_100: number;
  fat_per_100: number;
  carbs_per_100: number;
  fiber_per_100: number;
}

export const EMPTY_TOTALS: Readonly<Totals> = { kcal: 0, protein: 0, fat: 0, carbs: 0, fiber: 0 };

export const AMOUNTS = ["kcal", "protein", "fat", "carbs", "fiber"] as const;

/** The five amounts, as numbers or as texts. */
type Amounts<Value> = Record<(typeof AMOUNTS)[number], Value>;

export function mapTotals<From, To>(
  { kcal, protein, fat, carbs, fiber }: Amounts<From>,
  change: (amount: From) => To,
): Amounts<To> {
  return {
    kcal: change(kcal),
    protein: change(protein),
    fat: change(fat),
    carbs: change(carbs),
    fiber: change(fiber),
  };
}

export function scaleTotals(totals: Totals, factor: number): Totals {
  return mapTotals(totals, (amount) => amount * factor);
}

/** What 100 g contain, when so many grams contain the totals. */
export function per100Of(grams: number, totals: Totals): Per100Values {
  return scaleTotals(totals, grams > 0 ? 100 / grams : 0);
}

/** What so many grams contain. */
export function portionOf(grams: number, per100: Per100Values): Totals {
  return mapTotals(per100, (amount) => (amount * grams) / 100);
}

export function toTotals({ kcal, protein_g, fat_g, carbs_g, fiber_g }: TotalsColumns): Totals {
  return { kcal, protein: protein_g, fat: fat_g, carbs: carbs_g, fiber: fiber_g };
}

export function toTotalsColumns({ kcal, protein, fat, carbs, fiber }: Totals): TotalsColumns {
  return { kcal, protein_g: protein, fat_g: fat, carbs_g: carbs, fiber_g: fiber };
}

export function toPer100Values<Value>(food: Record<keyof Per100Columns, Value>): Amounts<Value> {
  return {
    kcal: food.kcal_per_100,
    protein: food.protein_per_100,
    fat: food.fat_per_100,
    carbs: food.carbs_per_100,
    fiber: food.fiber_per_100,
  };
}

export function toPer100Columns<Value>(per100: Amounts<Value>): Record<keyof Per100Columns, Value> {
  return {
    kcal_per_100: per100.kcal,
    protein_per_100: per100.protein,
    fat_per_100: per100.fat,
    carbs_per_100: per100.carbs,
    fiber_per_100: per100.fiber,
  };
}

/** In the order of `AMOUNTS`, like those below. */
export const TOTALS_COLUMNS = [
  "kcal",
  "protein_g",
  "fat_g",
  "carbs_g",
  "fiber_g",
] as const satisfies (keyof TotalsColumns)[];

export const PER_100_COLUMNS = [
  "kcal_per_100",
  "protein_per_100",
  "fat_per_100",
  "carbs_per_100",
  "fiber_per_100",
] as const satisfies (keyof Per100Columns)[];

/** One value for each of the columns: `mapPer100Columns((column) => fmt1(food[column]))`. */
export function mapPer100Columns<Value>(
  getValue: (column: keyof Per100Columns) => Value,
): Record<keyof Per100Columns, Value> {
  return Object.fromEntries(PER_100_COLUMNS.map((column) => [column, getValue(column)])) as Record<
    keyof Per100Columns,
    Value
  >;
}

/*
 * Lists the foods eaten most often and those that gave the most kcal. Entries of the same food are
 * merged first, then the same merged list is sorted twice, with the orders applied in a different
 * sequence.
 */
import { joinOrNone, onOneLine, shortName, whole } from "./snapshotValues";

export interface SnapshotFood {
  name: string;
  /** How often it was eaten. */
  count: number;
  kcal: number;
}

const SHOWN_FOODS = 10;

export function foodsSection(foods: readonly SnapshotFood[], dayCount: number): string[] {
  const merged = mergeByName(foods);
  const byName = (a: SnapshotFood, b: SnapshotFood) => a.name.localeCompare(b.name);
  const byCount = (a: SnapshotFood, b: SnapshotFood) => b.count - a.count;
  const byKcal = (a: SnapshotFood, b: SnapshotFood) => b.kcal - a.kcal;
  // The first order that does not give 0 decides, and the later ones only break ties: with equal
  // counts the kcal decide, then the name. Each call sorts its own copy.
  const list = (...orders: (typeof byName)[]) =>
    joinOrNone(
      [...merged]
        .sort((a, b) => orders.reduce((result, compare) => result || compare(a, b), 0))
        .slice(0, SHOWN_FOODS)
        .map(
          ({ name, count, kcal }, index) =>
            `${index + 1}. ${shortName(name)} (${count}x, ${whole(kcal)} kcal)`,
        ),
    );
  return [
    `## Top foods (${dayCount} days)`,
    `By frequency: ${list(byCount, byKcal, byName)}`,
    `By kcal: ${list(byKcal, byCount, byName)}`,
  ];
}

/** Names that differ only in capitals and spaces are one food, which keeps the first of them. */
function mergeByName(foods: readonly SnapshotFood[]): SnapshotFood[] {
  const merged = new Map<string, SnapshotFood>();
  for (const { name: writtenName, count, kcal } of foods) {
    // The full name is compared and cut only for display, so two long names with the same
    // beginning stay separate foods.
    const name = onOneLine(writtenName);
    const key = name.toLowerCase();
    // "Rice" eaten once and " rice" eaten twice become "Rice" with a count of 3 and the kcal of
    // both.
    const known = merged.get(key) ?? { name, count: 0, kcal: 0 };
    merged.set(key, { ...known, count: known.count + count, kcal: known.kcal + kcal });
  }
  return [...merged.values()];
}

import { isFiniteNumber } from "@/values/numbers";
import { parseObject } from "@/values/parseObject";

/** What each key accepts, in the order in which the keys are stored; undefined leaves it out. */
type FieldReaders<Metrics> = {
  [Key in keyof Metrics]-?: (value: unknown) => Metrics[Key] | undefined;
};

/**
 * Reads and writes a JSON column. Equal contents always give equal texts, because stored texts are
 * compared and searched: only the known keys, in a fixed order, without white space.
 */
export function metricsCodec<Metrics extends object>(readers: FieldReaders<Metrics>) {
  const keys = Object.keys(readers) as (keyof Metrics)[];

  function pick(source: { [Key in keyof Metrics]?: unknown }): Metrics {
    const picked: Partial<Metrics> = {};
    for (const key of keys) {
      const value = readers[key](source[key]);
      if (value !== undefined) picked[key] = value;
    }
    return picked as Metrics;
  }

  function pickOrNull(source: object | null): Metrics | null {
    const picked = source && pick(source);
    return picked && Object.keys(picked).length > 0 ? picked : null;
  }

  return {
    pick,
    parse: (text: string | null | undefined) => pickOrNull(parseObject(text ?? "")),
    serialize: (metrics: Metrics | null) => {
      const picked = pickOrNull(metrics);
      return picked && JSON.stringify(picked);
    },
  };
}

export function finiteNumber(value: unknown): number | undefined {
  return isFiniteNumber(value) ? value : undefined;
}

export function trimmedText(value: unknown): string | undefined {
  return typeof value === "string" ? value.trim() || undefined : undefined;
}

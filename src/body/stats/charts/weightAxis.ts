import { roundTo, roundWhole } from "@/values/numbers";

/** From one end to the other, both of them marked. */
export interface ChartAxis {
  bottom: number;
  top: number;
  /** At equal distances, the lowest first. */
  marks: readonly number[];
}

const STEPS_KG = [0.5, 1, 2, 5, 10] as const;
const MARGIN_KG = 0.5;

/** Has its marks at round weights. */
export function weightAxis(weightsKg: readonly number[]): ChartAxis {
  const min = Math.min(...weightsKg);
  const max = Math.max(...weightsKg);
  const span = max - min + 2 * MARGIN_KG;
  const step = STEPS_KG.find((kg) => span / kg <= 5) ?? 10;
  const bottom = Math.floor((min - MARGIN_KG) / step) * step;
  const top = Math.ceil((max + MARGIN_KG) / step) * step;
  return divide(bottom, top, Math.max(1, roundWhole((top - bottom) / step)));
}

/** Keeps close to the weights, so that they stand out beside other lines. */
export function closeWeightAxis(weightsKg: readonly number[]): ChartAxis {
  const min = Math.min(...weightsKg);
  const max = Math.max(...weightsKg);
  const margin = Math.max((max - min) * 0.15, 1);
  // The error in a sum must not add a tenth.
  const bottom = Math.floor(roundTo((min - margin) * 10, 6)) / 10;
  const top = Math.ceil(roundTo((max + margin) * 10, 6)) / 10;
  return divide(bottom, top, 4);
}

/** Its marks stand beside those of the other axis. */
export function percentAxis({ marks }: ChartAxis): ChartAxis {
  return divide(0, 100, marks.length - 1);
}

function divide(bottom: number, top: number, sections: number): ChartAxis {
  const marks = Array.from(
    { length: sections + 1 },
    (_, index) => bottom + ((top - bottom) * index) / sections,
  );
  return { bottom, top, marks };
}

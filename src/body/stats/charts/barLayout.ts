interface BarRange {
  /** 0, or below it when a value is. */
  bottom: number;
  top: number;
}

/** What the chart has to show of the values, with a tenth of room beyond them. */
export function barRange(values: readonly number[]): BarRange {
  return { bottom: Math.min(0, ...values) * 1.1, top: Math.max(1, ...values) * 1.1 };
}

const SIDE_PX = 8;
const MIN_BAR_PX = 6;
const MAX_BAR_PX = 28;
const MIN_SPACING_PX = 4;

/** Where the bars stand in a chart of this width. */
export function spreadBars(count: number, width: number) {
  const slot = (width - 2 * SIDE_PX) / count;
  const barWidth = Math.min(MAX_BAR_PX, Math.max(MIN_BAR_PX, Math.floor(slot * 0.6)));
  const spacing = Math.max(MIN_SPACING_PX, Math.floor(slot - barWidth));
  const start = SIDE_PX + Math.floor(spacing / 2);
  const lefts = Array.from({ length: count }, (_, index) => start + index * (barWidth + spacing));
  return { barWidth, lefts };
}

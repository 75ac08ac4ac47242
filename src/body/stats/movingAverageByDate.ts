import { shiftDay } from "@/values/dates";

interface DatedValue {
  date: string;
  value: number;
}

/**
 * For each point the average of those up to it in the list that lie within the last days, its own
 * among them. The points are in the order of their dates, of which a day may have several.
 */
export function movingAverageByDate(points: readonly DatedValue[], windowDays = 7): number[] {
  return points.map(({ date }, index) => {
    const dayBefore = shiftDay(date, -windowDays);
    let sum = 0;
    let first = index;
    for (let point = points[first]; point && point.date > dayBefore; point = points[--first]) {
      sum += point.value;
    }
    return sum / (index - first);
  });
}

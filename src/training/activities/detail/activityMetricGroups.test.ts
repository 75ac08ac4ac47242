import { i18n } from "@/i18n/i18n";
import type { ActivityMetrics } from "@/records/activityMetrics";
import { activityMetricGroups } from "./activityMetricGroups";

test.each<[string, ActivityMetrics, string[]]>([
  [
    "a run",
    { sport: "run", movingTimeS: 1800, elapsedTimeS: 1860, avgSpeedMs: 3, avgHr: 148.5 },
    [
      "Moving time 30:00",
      "Elapsed time 31:00",
      "Average pace 5:33 /km",
      "Average heart rate 148.5 bpm",
    ],
  ],
  [
    "a ride without a break",
    {
      sport: "ride",
      movingTimeS: 60,
      elapsedTimeS: 60,
      avgSpeedMs: 8,
      avgWatts: 200.4,
      trainingLoad: 0,
    },
    ["Moving time 1:00", "Average speed 28.8 km/h", "Training load 0", "Average power 200 W"],
  ],
  ["a run on the spot", { sport: "run", avgSpeedMs: 0 }, []],
])("%s shows what is known of it", (_case, metrics, expected) => {
  const groups = activityMetricGroups(metrics, i18n.t);
  const rows = groups.flatMap((group) => group.rows);
  expect(rows.map(({ labelKey, value }) => `${i18n.t(labelKey)} ${value}`)).toEqual(expected);
  expect(groups.every((group) => group.rows.length > 0)).toBe(true);
});

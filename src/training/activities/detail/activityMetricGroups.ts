import type { ParseKeys, TFunction } from "i18next";
import { localNumber } from "@/i18n/localNumber";
import type { ActivityMetrics } from "@/records/activityMetrics";
import {
  formatDistance,
  formatDuration,
  formatIF,
  formatPace,
  formatSpeed,
} from "@/training/activityFormats";
import { isFiniteNumber, roundWhole, UNKNOWN } from "@/values/numbers";

interface MetricGroup {
  titleKey: ParseKeys;
  rows: { labelKey: ParseKeys; value: string }[];
}

/** What was measured, in groups and ready to show. What is unknown is left out. */
export function activityMetricGroups(metrics: ActivityMetrics, t: TFunction): MetricGroup[] {
  const { movingTimeS, elapsedTimeS, avgSpeedMs } = metrics;
  const amount = (value: number | undefined, unitKey: UnitKey) =>
    isFiniteNumber(value) && `${value} ${t(`activityDetail.${unitKey}`)}`;
  const whole = (value: number | undefined) => (value === undefined ? value : roundWhole(value));
  const speed: Row =
    metrics.sport === "run"
      ? ["activityDetail.pace", formatPace(avgSpeedMs)]
      : ["activityDetail.speed", localNumber(formatSpeed(avgSpeedMs))];

  return [
    group("activityDetail.sectionDurationDistance", [
      ["activityDetail.movingTime", formatDuration(movingTimeS)],
      ["activityDetail.elapsedTime", elapsedTimeS !== movingTimeS && formatDuration(elapsedTimeS)],
      ["activityDetail.distance", localNumber(formatDistance(metrics.distanceM))],
      speed,
    ]),
    group("activityDetail.sectionHeartRate", [
      ["activityDetail.avgHr", amount(metrics.avgHr, "bpm")],
      ["activityDetail.maxHr", amount(metrics.maxHr, "bpm")],
    ]),
    group("activityDetail.sectionLoadIntensity", [
      ["activityDetail.trainingLoad", whole(metrics.trainingLoad)?.toString()],
      ["activityDetail.intensityFactor", localNumber(formatIF(metrics.intensityPct))],
    ]),
    group("activityDetail.sectionElevationPower", [
      ["activityDetail.elevationGain", amount(whole(metrics.elevationGainM), "m")],
      ["activityDetail.avgPower", amount(whole(metrics.avgWatts), "w")],
      ["activityDetail.normPower", amount(whole(metrics.normWatts), "w")],
    ]),
  ].filter(({ rows }) => rows.length > 0);
}

type UnitKey = "bpm" | "m" | "w";
type Row = [labelKey: ParseKeys, value: string | false | undefined];

function group(titleKey: ParseKeys, rows: Row[]): MetricGroup {
  return {
    titleKey,
    rows: rows.flatMap(([labelKey, value]) =>
      value && value !== UNKNOWN ? { labelKey, value } : [],
    ),
  };
}

import type { TFunction } from "i18next";
import type { ReconcileCounts } from "@/db/calendar/reconcileCalendar";
import type { SyncAlert } from "./useIntervalsSyncRunner";

/** Either what a step gave or why it failed. */
export type StepOutcome<Value> =
  { value: Value; failure?: undefined } | { value?: undefined; failure: string };

interface SyncResult {
  intro?: string;
  /** The number of entries that changed; null when they were left out. */
  activities: StepOutcome<number> | null;
  events: StepOutcome<ReconcileCounts>;
}

/** A line for each step. */
export function formatSyncResult(
  { intro, activities, events }: SyncResult,
  t: TFunction,
): SyncAlert {
  const lines = [intro, activities && activitiesLine(activities, t), eventsLine(events, t)];
  return { title: t("intervalsSync.title"), message: lines.filter(Boolean).join("\n") };
}

export function activitiesLine({ value, failure }: StepOutcome<number>, t: TFunction): string {
  if (failure !== undefined) return `${t("intervalsSync.activities.errorTitle")}: ${failure}`;
  if (value === 0) return t("intervalsSync.activities.upToDate");
  return t("intervalsSync.activities.success", { count: value });
}

export function eventsLine({ value, failure }: StepOutcome<ReconcileCounts>, t: TFunction): string {
  if (failure !== undefined) return `${t("intervalsSync.events.errorTitle")}: ${failure}`;
  const { added, updated, removed } = value;
  if (added + updated + removed === 0) return t("intervalsSync.events.upToDate");
  return t("intervalsSync.events.success", { added, updated, removed });
}

export const intervalsSync = {
  title: "Sync with intervals.icu",
  errorFallback: "Something went wrong while syncing with intervals.icu.",
  events: {
    success: "Events synced: {{added}} added, {{updated}} updated, {{removed}} removed",
    upToDate: "Events already up to date with intervals.icu",
    errorTitle: "Couldn't sync events from intervals.icu",
  },
  activities: {
    success_one: "Synced {{count}} activity from intervals.icu",
    success_other: "Synced {{count}} activities from intervals.icu",
    upToDate: "No new activities to sync",
    errorTitle: "Couldn't sync from intervals.icu",
  },
} as const;

export const pullRefresh = {
  pull_refresh: "Pull to refresh",
  release_refresh: "Release to refresh",
  busy_refresh: "Refreshing…",
  pull_sync: "Pull to sync",
  release_sync: "Release to sync",
  busy_sync: "Syncing…",
  neverSynced: "Not synced yet",
} as const;

export const pullRefresh = {
  pull_refresh: "Pociągnij, aby odświeżyć",
  release_refresh: "Puść, aby odświeżyć",
  busy_refresh: "Odświeżanie…",
  pull_sync: "Pociągnij, aby zsynchronizować",
  release_sync: "Puść, aby zsynchronizować",
  busy_sync: "Synchronizacja…",
  neverSynced: "Jeszcze bez synchronizacji",
};

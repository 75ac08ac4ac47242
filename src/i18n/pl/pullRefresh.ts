/**
 * Polish texts for the pull gesture, keyed as state plus action: pull, release or busy, then
 * refresh or sync. The underscores here do not mark plural forms.
 */
export const pullRefresh = {
  pull_refresh: "Pociągnij, żeby odświeżyć",
  release_refresh: "Puść, żeby odświeżyć",
  busy_refresh: "Odświeżam…",
  pull_sync: "Pociągnij, żeby zsynchronizować",
  release_sync: "Puść, żeby zsynchronizować",
  busy_sync: "Synchronizuję…",
  neverSynced: "Jeszcze nie zsynchronizowano",
};

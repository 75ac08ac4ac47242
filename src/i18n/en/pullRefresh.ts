export const pullRefresh = {
  pull_refresh: "",
  release_refresh: "",
  busy_refresh: "",
  pull_sync: "",
  release_sync: "",
  busy_sync: "",
  neverSynced: "",
};

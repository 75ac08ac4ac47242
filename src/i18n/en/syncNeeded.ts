export const syncNeeded = {
  title: "Sync needed",
  message:
    "Your data may be out of sync: this device or another one has changes that are not synced yet. Syncing now is highly advised so nothing is lost.",
  syncNow: "Sync now",
  later: "Later",
};

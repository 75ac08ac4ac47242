export const syncNeeded = {
  title: "Sync needed",
  message:
    "Your data may be out of sync: this device or another one has changes that are not synced yet. Syncing now is highly advised so nothing is lost.\n\nTip: turn on Auto sync in Account to skip this prompt.",
  syncNow: "Sync now",
  later: "Later",
} as const;

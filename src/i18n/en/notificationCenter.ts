export const notificationCenter = {
  menu: "Notifications",
  title: "Notifications",
  empty: "No notifications yet",
  markAllRead: "Mark all as read",
  clear: "Clear",
  clearMenu: "Clear...",
  clearSheetTitle: "Clear notifications",
  backupDone: "Automatic backup",
  basket: {
    reminders: "Reminders",
    updates: "Updates",
    system: "System",
  },
} as const;

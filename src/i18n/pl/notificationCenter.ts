export const notificationCenter = {
  menu: "",
  title: "",
  empty: "",
  markAllRead: "",
  clear: "",
  clearMenu: "",
  clearSheetTitle: "",
  backupDone: "",
  basket: {
    reminders: "",
    updates: "",
    system: "",
  },
};

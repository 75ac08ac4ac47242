/**
 * Polish texts for the notification list, its three categories and clearing it. `clearMenu`
 * carries an ellipsis, unlike `clear`, which suits a menu item that opens a further choice.
 */
export const notificationCenter = {
  menu: "Powiadomienia",
  title: "Powiadomienia",
  empty: "Brak powiadomień",
  markAllRead: "Oznacz wszystkie jako przeczytane",
  clear: "Wyczyść",
  clearMenu: "Wyczyść…",
  clearSheetTitle: "Wyczyść powiadomienia",
  backupDone: "Automatyczna kopia zapasowa",
  basket: {
    reminders: "Przypomnienia",
    updates: "Nowości",
    system: "System",
  },
};

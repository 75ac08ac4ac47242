/**
 * Polish prompt to sync when this or another device holds unsynced changes. The `\n\n` separates
 * the warning from the tip, and the option quoted in the tip has to match the label in account
 * settings.
 */
export const syncNeeded = {
  title: "Czas na synchronizację",
  message:
    "Twoje dane mogą być nieaktualne: na tym lub innym urządzeniu są zmiany, które nie zostały jeszcze zsynchronizowane. Najlepiej zsynchronizuj teraz, żeby nic nie przepadło.\n\nWskazówka: włącz opcję „Automatyczna synchronizacja” w ustawieniach konta, a to pytanie przestanie się pojawiać.",
  syncNow: "Synchronizuj",
  later: "Później",
};

export const syncNeeded = {
  title: "Czas na synchronizację",
  message:
    "Twoje dane mogą być nieaktualne: na tym lub innym urządzeniu są zmiany, które nie zostały jeszcze zsynchronizowane. Najlepiej zsynchronizuj teraz, żeby nic nie przepadło.\n\nWskazówka: włącz w ustawieniach konta automatyczną synchronizację, a to pytanie nie będzie się pojawiać.",
  syncNow: "Synchronizuj",
  later: "Później",
};

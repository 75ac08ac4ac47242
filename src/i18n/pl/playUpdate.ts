/**
 * Polish texts for in-app updates through Google Play: checking, downloading, then asking for a
 * restart once the new version is on the device. The restart can be postponed with `later`.
 */
export const playUpdate = {
  readyTitle: "Aktualizacja gotowa",
  readyMessage:
    "Nowa wersja aplikacji Fenmora jest już pobrana. Uruchom aplikację ponownie, żeby dokończyć aktualizację.",
  restart: "Uruchom ponownie",
  later: "Później",
  check: "Sprawdź aktualizacje",
  downloading: "Trwa pobieranie aktualizacji",
  upToDate: "Brak nowszej wersji w Google Play",
  checkFailed: "Nie udało się sprawdzić aktualizacji",
};

/**
 * Polish result messages for syncing with intervals.icu, with separate success, up-to-date and
 * error texts for events and activities. The events summary puts its three numbers after verbs, as
 * in "dodano 2, zmieniono 1, usunięto 0", so it needs no plural forms. Activities are counted with
 * a noun, so that message has them; few, many and other coincide because "aktywności" serves all
 * three.
 */
export const intervalsSync = {
  title: "Synchronizacja z intervals.icu",
  errorFallback: "Podczas synchronizacji z intervals.icu coś poszło nie tak.",
  events: {
    success: "Wydarzenia: dodano {{added}}, zmieniono {{updated}}, usunięto {{removed}}",
    upToDate: "Wydarzenia są zgodne z intervals.icu",
    errorTitle: "Nie udało się pobrać wydarzeń z intervals.icu",
  },
  activities: {
    success_one: "Pobrano {{count}} aktywność z intervals.icu",
    success_few: "Pobrano {{count}} aktywności z intervals.icu",
    success_many: "Pobrano {{count}} aktywności z intervals.icu",
    success_other: "Pobrano {{count}} aktywności z intervals.icu",
    upToDate: "Brak nowych aktywności",
    errorTitle: "Nie udało się pobrać aktywności z intervals.icu",
  },
};

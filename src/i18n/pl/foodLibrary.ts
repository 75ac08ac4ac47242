/**
 * Polish texts for browsing, filtering and cleaning up the food database, split into own,
 * community and built-in products. Keys ending in `_one`, `_few`, `_many` and `_other` are plural
 * forms chosen from `count` by the Polish rules: 1 takes one, 2–4 and 22–24 take few, 0, 5–21 and
 * 25 take many, and fractions such as 1.5 take other. The four forms of a key must stay together,
 * since noun and verb both change: "2 produkty mają" but "5 produktów ma". Deleting is described
 * as removal from the user's own database, hiding as affecting this device alone, and both
 * `duplicates` messages are counted separately: `bannerText` counts products, `alertMessage`
 * counts barcodes.
 */
export const foodLibrary = {
  title: "Baza produktów",
  hasBarcode: "Ma kod kreskowy",
  add: "Dodaj produkt",
  tabMine: "Moja baza",
  tabCommunity: "Społeczność",
  tabSystem: "Wbudowane",
  empty: "Twoja baza produktów jest pusta.",
  noResults: "Żaden produkt nie pasuje do filtrów",
  searchPlaceholder: "Szukaj w bazie produktów",
  filter: {
    draftsOnly: "Tylko szkice",
    sortName: "Nazwa",
    sortKcal: "Kalorie",
    duplicatesOnly: "Tylko duplikaty",
  },
  deleteTitle: "Usunąć produkt?",
  deleteMessage: "Produkt zniknie z twojej bazy. Wpisy w dzienniku i dania zostaną bez zmian.",
  hideTitle: "Ukryć produkt?",
  hideMessage: "Produkt zniknie tylko z tego urządzenia i już się na nim nie pojawi.",
  emptyCommunity: "Nie ma jeszcze produktów społeczności.",
  emptySystem: "Nie ma jeszcze produktów wbudowanych.",
  updateSystemFoods: "Zaktualizuj produkty wbudowane",
  systemFoodsAlertTitle: "Produkty wbudowane",
  systemFoodsLatest: "Masz najnowszą wersję listy.",
  systemFoodsUpdated_one: "Lista została zaktualizowana ({{count}} produkt).",
  systemFoodsUpdated_few: "Lista została zaktualizowana ({{count}} produkty).",
  systemFoodsUpdated_many: "Lista została zaktualizowana ({{count}} produktów).",
  systemFoodsUpdated_other: "Lista została zaktualizowana ({{count}} produktu).",
  systemFoodsError: "Nie udało się sprawdzić aktualizacji. Sprawdź połączenie i spróbuj ponownie.",
  systemSource:
    "Część produktów pochodzi z Open Food Facts (ODbL), bazy tworzonej przez społeczność.",
  openFoodFacts: "Open Food Facts",
  communityLocked:
    "Włącz opcję „Baza produktów społeczności” w ustawieniach konta, żeby dzielić się swoimi produktami i korzystać z produktów innych osób.",
  duplicates: {
    bannerText_one: "{{count}} produkt ma taki sam kod kreskowy jak inny",
    bannerText_few: "{{count}} produkty mają taki sam kod kreskowy jak inne",
    bannerText_many: "{{count}} produktów ma taki sam kod kreskowy jak inne",
    bannerText_other: "{{count}} produktu ma taki sam kod kreskowy jak inne",
    alertMessage_one:
      "{{count}} kod kreskowy w twojej bazie powtarza się w kilku produktach. Wszystkie produkty zostały zachowane; sprawdź je w bazie produktów.",
    alertMessage_few:
      "{{count}} kody kreskowe w twojej bazie powtarzają się w kilku produktach. Wszystkie produkty zostały zachowane; sprawdź je w bazie produktów.",
    alertMessage_many:
      "{{count}} kodów kreskowych w twojej bazie powtarza się w kilku produktach. Wszystkie produkty zostały zachowane; sprawdź je w bazie produktów.",
    alertMessage_other:
      "{{count}} kodu kreskowego w twojej bazie powtarza się w kilku produktach. Wszystkie produkty zostały zachowane; sprawdź je w bazie produktów.",
    notifTitle: "Powtarzające się kody kreskowe",
  },
};

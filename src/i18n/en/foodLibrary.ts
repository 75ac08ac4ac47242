export const foodLibrary = {
  title: "Food library",
  hasBarcode: "Has a barcode",
  add: "Add food",
  tabMine: "My library",
  tabCommunity: "Community",
  tabSystem: "System",
  empty: "Your food library is empty.",
  noResults: "No foods match your filters",
  searchPlaceholder: "Search food library",
  filter: {
    draftsOnly: "Drafts only",
    sortName: "Name",
    sortKcal: "Calories",
    duplicatesOnly: "Only duplicates",
  },
  deleteTitle: "Delete food?",
  deleteMessage:
    "This removes the food from your library. Logged entries and dishes are not affected.",
  hideTitle: "Hide food?",
  hideMessage: "This removes the food from your device only and it won't come back.",
  emptyCommunity: "No community foods yet.",
  emptySystem: "No system foods yet.",
  updateSystemFoods: "Update system foods",
  systemFoodsAlertTitle: "System foods",
  systemFoodsLatest: "You have the latest version of the list.",
  systemFoodsUpdated_one: "The list was updated ({{count}} food).",
  systemFoodsUpdated_other: "The list was updated ({{count}} foods).",
  systemFoodsError: "Couldn't check for updates. Check your connection and try again.",
  systemSource: "Some products come from Open Food Facts (ODbL), a community-maintained database.",
  openFoodFacts: "Open Food Facts",
  communityLocked:
    "Turn on Community food library in Account to share and receive community foods.",
  duplicates: {
    bannerText_one: "{{count}} item shares a barcode with another item",
    bannerText_other: "{{count}} items share a barcode with another item",
    alertMessage_one:
      "{{count}} barcode in your library is shared by several foods. All are kept; open the Food library to review.",
    alertMessage_other:
      "{{count}} barcodes in your library are shared by several foods. All are kept; open the Food library to review.",
    notifTitle: "Duplicate barcodes",
  },
} as const;

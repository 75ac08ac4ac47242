export const drafts = {
  toast: {
    savedNew: "Zapisano szkic",
    savedEdit: "Zapisano zmiany jako szkic",
    discarded: "Odrzucono szkic",
  },
  banner: {
    title: "Masz niezapisane zmiany",
    restore: "Przywróć",
    discard: "Odrzuć",
    preview: "Podgląd",
  },
  preview: {
    title: "Zmiany w szkicu",
    noChanges: "Brak zmian",
    name: "Nazwa",
    tag: "Tag",
    noTag: "Bez tagu",
    ingredients: "Składniki",
    excluded: "Pominięte składniki",
    mode: "Wartości odżywcze",
    modePer100: "Na 100 g",
    modePortion: "Na porcję",
  },
  discardMenu: "Odrzuć szkic",
  discardConfirm: {
    title: "Odrzucić szkic?",
    message: "Szkic zniknie razem z niezapisanymi zmianami.",
  },
  badge: "Szkic",
  untitled: "Bez nazwy",
};

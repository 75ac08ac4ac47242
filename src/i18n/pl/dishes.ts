export const dishes = {
  empty: "Nie masz jeszcze dań",
  emptyDesc: "Utwórz danie, żeby zapisać zestaw składników, z którego często korzystasz.",
  createDish: "Utwórz danie",
  filter: {
    created: "Data utworzenia",
    draftsOnly: "Tylko szkice",
    sortNewest: "Najnowsze",
    sortTag: "Tag",
    sortKcal: "Kalorie",
  },
  searchPlaceholder: "Szukaj dań i składników",
  noResults: "Żadne danie nie pasuje do filtrów",
  ingredientCount_one: "{{count}} składnik",
  ingredientCount_few: "{{count}} składniki",
  ingredientCount_many: "{{count}} składników",
  ingredientCount_other: "{{count}} składnika",
  createdOn: "Utworzono {{date}}",
  duplicateName: "{{name}} (kopia)",
  removeAll: "Usuń wszystko",
  removeAllTitle: "Usunąć wszystkie dania?",
  removeAllMessage:
    "Znikną wszystkie zapisane dania. Wpisy w dzienniku i baza produktów zostaną bez zmian.",
};

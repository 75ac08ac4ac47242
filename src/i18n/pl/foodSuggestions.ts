export const foodSuggestions = {
  useCustom: "+ Własny produkt: „{{name}}”",
  nameTaken:
    "„{{name}}” jest już w twojej bazie. Wybierz produkt do nadpisania albo użyj innej nazwy.",
  overwrite: "Nadpisz",
  kind: {
    food: "Produkt",
    dish: "Danie",
  },
};

/**
 * Polish texts for picking a suggested food or dish, or creating a custom product. `nameTaken`
 * offers two ways out of a name clash: replace an existing product or choose another name.
 */
export const foodSuggestions = {
  useCustom: "+ Własny produkt: „{{name}}”",
  nameTaken:
    "„{{name}}” jest już w twojej bazie. Wybierz produkt, który chcesz zastąpić, albo użyj innej nazwy.",
  overwrite: "Zastąp",
  kind: {
    food: "Produkt",
    dish: "Danie",
  },
};

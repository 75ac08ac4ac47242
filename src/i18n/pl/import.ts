/**
 * Polish texts for opening a shared link and importing a dish or a simulation basket. The constant
 * is called `importSection` because `import` is a reserved word and cannot name a binding; the
 * Polish root object exposes it under the key `import`. The basket intro has all four plural
 * forms, although many and other read the same here: "5 pozycji" and "1,5 pozycji".
 */
export const importSection = {
  title: "Import",
  confirmDish: "Dodaj do listy dań",
  invalidTitle: "Nieprawidłowy link",
  invalidMessage:
    "Nie udało się odczytać tego linku. Może być uszkodzony albo pochodzić z innej wersji aplikacji.",
  pasteTitle: "Importuj",
  basket: {
    title: "Udostępniony koszyk symulacji",
    intro_one: "{{count}} pozycja z czyjegoś koszyka symulacji.",
    intro_few: "{{count}} pozycje z czyjegoś koszyka symulacji.",
    intro_many: "{{count}} pozycji z czyjegoś koszyka symulacji.",
    intro_other: "{{count}} pozycji z czyjegoś koszyka symulacji.",
    total: "Razem: {{kcal}} kcal",
    importCta: "Dodaj do mojego koszyka",
    error: {
      saveFailed: "Nie udało się zaimportować tego koszyka. Spróbuj ponownie.",
    },
  },
};

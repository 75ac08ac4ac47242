/**
 * Polish texts for pasting an AI estimate or shared link, checking it, and then logging it,
 * editing it or saving it. Each `error` key names one reason for rejecting a code, from an empty
 * field to implausible values, while `warning` texts leave the estimate usable. The request quoted
 * in `noPrefix`, `badJson` and `howToGet` should stay word for word the same. The `setupAssistant`
 * body documents the format, so it must change with the parser; its single braces are not
 * placeholders, and its sample adds up with fibre at 2 kcal/g: 18 × 4 + 4 × 2 = 80 kcal.
 */
export const pasteEstimate = {
  intro:
    "Wklej kod importu Fenmora z czatu AI albo udostępniony link. Fenmora odczyta go i pokaże szacunek, a ty od razu dodasz go do dziennika albo najpierw poprawisz w wypełnionym formularzu.",
  inputLabel: "Kod lub link Fenmora",
  inputPlaceholder: "fenmora1:... / fenmora://import?...",
  codePlaceholder: "fenmora1:...",
  logEntry: "Dodaj do dziennika",
  moreActions: "Więcej opcji",
  continue: "Dalej",
  reviewTitle: "Sprawdź szacunek",
  portionLabel: "Porcja: {{grams}} g",
  tapToAdjustWeight: "Zmień wagę",
  weightSheetTitle: "Zmień wagę",
  ingredientsLabel: "Składniki ({{count}})",
  disclaimer:
    "To szacunki AI i mogą być błędne. Przed zapisaniem porównaj je z etykietą lub innym wiarygodnym źródłem.",
  confirm: "Przejdź do formularza",
  createDish: "Utwórz danie w formularzu",
  addToExistingDish: "Dodaj do istniejącego dania",
  addToLibrary: "Dodaj do bazy",
  addToDishes: "Zapisz w daniach",
  dishNameSuffix: "-danie",
  editPaste: "Edytuj kod",
  share: "Udostępnij szacunek",
  dishPickerTitle: "Do którego dania?",
  dishPickerSearchPlaceholder: "Szukaj dań lub składników",
  dishPickerEmpty: "Nie znaleziono dań.",
  dishPickerKcal: "{{kcal}} kcal",
  dishPickerMatchedIngredient: "Zawiera: {{ingredient}}",
  warning: {
    atwater:
      "Kalorie nie do końca zgadzają się z tłuszczem, węglowodanami i białkiem. Liczby są dokładnie takie jak w odpowiedzi AI – sprawdź je.",
    dishTotals:
      "Suma podana przez AI nie zgadzała się z sumą składników. Fenmora używa sumy składników.",
  },
  error: {
    empty: "Najpierw wklej kod importu Fenmora.",
    noPrefix:
      "Tu nie ma kodu importu Fenmora. Napisz w czacie AI: „zamień powyższe makroskładniki na kod importu Fenmora” i wklej to, co odpowie.",
    badBase64:
      "Ten kod importu wygląda na uszkodzony. Skopiuj go jeszcze raz z czatu AI i upewnij się, że to cała linia.",
    badJson:
      "Nie udało się odczytać kodu importu. Napisz w czacie AI: „zamień powyższe makroskładniki na kod importu Fenmora” i wklej nowy kod.",
    notObject: "Ten kod importu ma nieprawidłowy format. Poproś AI o nowy kod importu Fenmora.",
    versionMismatch:
      "Ten kod importu pochodzi z innej wersji aplikacji Fenmora i nie da się go odczytać. Poproś AI o nowy.",
    badType:
      "Ten kod importu zawiera nieznany rodzaj pozycji. Poproś AI o nowy kod importu Fenmora.",
    emptyName: "W tym kodzie importu brakuje nazwy. Poproś AI o nowy kod importu Fenmora.",
    badNumbers:
      "W tym kodzie importu część kalorii lub makroskładników jest błędna albo jej brakuje. Poproś AI o nowy kod.",
    nonPositiveGrams: "Waga w tym kodzie importu musi być większa od zera. Poproś AI o nowy kod.",
    noIngredients: "Danie w tym kodzie importu nie ma składników. Poproś AI o nowy kod.",
    badIngredient:
      "W tym kodzie importu wartości jednego ze składników są błędne albo ich brakuje. Poproś AI o nowy kod.",
    implausible:
      "Wartości w tym kodzie importu nie są możliwe przy podanej wadze. Poproś AI, żeby sprawdziło liczby i utworzyło nowy kod.",
    saveFailed: "Nie udało się zapisać tego szacunku. Spróbuj ponownie.",
  },
  helpSheetTitle: "O imporcie",
  help: {
    whatIsThis: {
      title: "Co można tu wkleić?",
      body: "Kod importu Fenmora albo link, który ktoś udostępnił z aplikacji. Kod to linia tekstu, która zaczyna się od fenmora1: i zawiera kalorie i makroskładniki produktu lub dania. Zanim cokolwiek się zapisze, zobaczysz, co jest w środku.",
    },
    howToGet: {
      title: "Skąd wziąć kod?",
      body: "Opisz posiłek w czacie AI, który zna ten format (patrz niżej). Potem napisz: „zamień powyższe makroskładniki na kod importu Fenmora”. Skopiuj całą linię, która zaczyna się od fenmora1:, i wklej ją tutaj.",
    },
    setupAssistant: {
      title: "Jak przygotować czat AI",
      body: 'Podaj czatowi AI raz te instrukcje albo zapisz je w jego ustawieniach:\nKod importu Fenmora to jedna linia: fenmora1: i zaraz po nim ten JSON zakodowany jako Base64url: {"fenmora":1,"type":"food","name":"Jabłko","grams":150,"kcal":80,"protein":0,"fat":0,"carbs":18,"fiber":4}. Wszystkie wartości są sumą dla podanej wagi w gramach, a węglowodany nie obejmują błonnika. Dla dania podaj zamiast tego "type":"dish", "name" i listę "ingredients", w której każdy składnik ma własne name, grams, kcal, protein, fat, carbs i fiber.',
    },
    accuracy: {
      title: "Czy to dokładne?",
      body: "Wartości z czatu AI to szacunki i mogą być błędne. Fenmora odrzuca liczby niemożliwe i ostrzega przed wątpliwymi, ale nie wie, czy reszta się zgadza. Przed zapisaniem porównaj wartości z etykietą.",
    },
  },
};

export const aiEstimate = {
  modeAi: "AI",
  modeCode: "Kod Fenmora",
  title: "Oszacuj z AI",
  providerSheetTitle: "Dostawca AI",
  fabAction: "Oszacuj z AI",
  intro:
    "Opisz swój posiłek. Fenmora wyśle opis do wybranego dostawcy AI z twoim kluczem API i pokaże szacunek kalorii i makroskładników.",
  inputLabel: "Co jesz?",
  inputPlaceholder: "np. miska ryżu z kurczakiem i sosem teriyaki",
  generate: "Oszacuj",
  photoLabel: "Zdjęcie (opcjonalnie)",
  takePhoto: "Zrób zdjęcie",
  chooseFromGallery: "Galeria",
  removePhoto: "Usuń zdjęcie",
  photoPermissionDenied:
    "Brak dostępu do aparatu. Zezwól na niego w ustawieniach telefonu albo wybierz zdjęcie z galerii.",
  labelPhotoPermissionDenied:
    "Brak dostępu do aparatu. Zezwól na niego w ustawieniach telefonu, żeby zrobić zdjęcie etykiety.",
  editText: "Edytuj opis",
  editPrompt: "Edytuj zapytanie",
  useLibrary: "Użyj mojej bazy produktów",
  useLibraryHint: "Produkty z twojej bazy zachowają swoje wartości, a AI oszacuje tylko resztę.",
  share: "Udostępnij szacunek",
  noKeyButton: "Dodaj dostawcę AI",
  error: {
    missingKey: "Ten dostawca AI nie ma klucza API. Otwórz Ustawienia → Integracje i dodaj go.",
    network: "Nie udało się połączyć z dostawcą AI. Sprawdź połączenie i spróbuj ponownie.",
    unauthorized: "Twój klucz API został odrzucony. Otwórz Ustawienia → Integracje i sprawdź go.",
    rateLimited:
      "Dostawca ogranicza liczbę zapytań z twojego klucza. Odczekaj chwilę i spróbuj ponownie.",
    serverError: "Problem leży po stronie dostawcy. Spróbuj ponownie za chwilę.",
    blocked: "Dostawca odmówił odpowiedzi na to zapytanie. Spróbuj je sformułować inaczej.",
    unexpected: "Coś poszło nie tak. Spróbuj ponownie.",
    malformed:
      "Nie udało się odczytać odpowiedzi dostawcy. Spróbuj ponownie albo sformułuj zapytanie inaczej.",
    photoFailed: "Nie udało się wczytać tego zdjęcia. Spróbuj z innym.",
  },
  helpSheetTitle: "O szacunkach AI",
  help: {
    whatIsThis: {
      title: "Co to jest?",
      body: "Opisz posiłek własnymi słowami, a twój dostawca AI oszacuje jego składniki, kalorie i makroskładniki. Możesz poprawić wagę, a potem dodać posiłek do dziennika albo zapisać go na później.",
    },
    privacy: {
      title: "Co jest wysyłane?",
      body: "Twój opis i zdjęcie, jeśli je dodasz. Gdy opcja „Użyj mojej bazy produktów” jest włączona, także nazwy i wartości odżywcze najwyżej 40 produktów z twojej bazy, które pasują do opisu. Wszystko trafia prosto z twojego urządzenia do wybranego dostawcy, z twoim kluczem i z pominięciem serwerów Fenmora.",
    },
    providerPicker: {
      title: "Dostawca AI",
      body: "Usługa, która przygotuje szacunek. Korzysta z twojego klucza API. Dotknij jej nazwy, żeby tym razem użyć innej albo dodać nową.",
    },
    photo: {
      title: "Zdjęcie",
      body: "Zrób zdjęcie posiłku albo wybierz je z galerii. Dzięki niemu AI lepiej oceni składniki i wielkość porcji. Dopisz kilka słów o tym, czego na nim nie widać, na przykład o oleju czy cukrze, a szacunek będzie lepszy.",
    },
    accuracy: {
      title: "Czy to dokładne?",
      body: "To szacunek i może być błędny, zwłaszcza gdy chodzi o wagę, olej i sosy. Im więcej napiszesz o ilościach i składnikach, tym będzie lepszy. Przed zapisaniem sprawdź wartości i popraw wagę.",
    },
    library: {
      title: "Użyj mojej bazy produktów",
      body: "Gdy AI rozpozna składnik z twojej bazy, liczą się zapisane w niej wartości, a szacowana jest tylko waga. Wyłącz tę opcję, żeby AI oszacowało wszystko, a produkty z bazy nie były wysyłane.",
    },
  },
  libraryCount_one: "+ {{count}} produkt z twojej bazy",
  libraryCount_few: "+ {{count}} produkty z twojej bazy",
  libraryCount_many: "+ {{count}} produktów z twojej bazy",
  libraryCount_other: "+ {{count}} produktu z twojej bazy",
};

/**
 * Polish texts for the simulation basket, where food can be tried against today's log before
 * anything is saved. Parked entries stay in the basket but drop out of the total: with 300 and 200
 * kcal in it, parking the second leaves 300. The help texts quote the buttons by name, so
 * `badgeLabel`, `applyAll` and `createDish` must be changed together with them. They also promise
 * that applying moves the active entries to today's log, whereas creating a dish leaves the basket
 * as it was.
 */
export const simulation = {
  title: "Symulacja",
  badgeLabel: "Symuluj",
  badgeLabelActive: "Zakończ symulację",
  empty:
    "Koszyk symulacji jest jeszcze pusty. Dodaj coś z ekranu Dziś, z historii albo podczas dodawania produktu lub dania.",
  applyAll: "Dodaj wszystko do dziennika",
  createDish: "Utwórz danie",
  clearAll: "Wyczyść koszyk",
  moreActions: "Więcej opcji",
  share: "Udostępnij koszyk",
  addToSimulation: "Dodaj do symulacji",
  park: "Odłóż na bok",
  unpark: "Włącz ponownie",
  previewSectionLabel: "Symulacja (niezapisana)",
  hint: "Dotknij: otwórz · przytrzymaj: skróty",
  longPressHint: "Przytrzymaj, żeby znów otworzyć koszyk symulacji",
  helpTitle: "O symulacji",
  help: {
    overview: {
      title: "Czym jest koszyk symulacji?",
      body: "To miejsce, w którym sprawdzisz jedzenie, zanim dodasz je do dziennika. „Symuluj” pokazuje koszyk na ekranie Dziś razem z tym, co już jest w dzienniku, więc widzisz, jak zmieniłby się twój dzień. Działa to tylko dla dzisiejszego dnia i niczego nie dodaje do dziennika.",
    },
    totals: {
      title: "Suma koszyka",
      body: "Kalorie i makroskładniki na górze to suma wszystkich aktywnych pozycji. Pozycje odłożone na bok się nie liczą.",
    },
    actions: {
      title: "Dodawanie do dziennika i tworzenie dania",
      body: "„Dodaj wszystko do dziennika” przenosi wszystkie aktywne pozycje z koszyka do dzisiejszego dziennika. „Utwórz danie” zaczyna z nich nowe danie i nie zmienia koszyka.",
    },
    deactivate: {
      title: "Odkładanie na bok",
      body: "Przesuń pozycję w lewo i dotknij ikony kolby. Pozycja zostanie w koszyku, ale nie będzie się liczyć. Zrób to jeszcze raz, żeby znów ją włączyć.",
    },
  },
};

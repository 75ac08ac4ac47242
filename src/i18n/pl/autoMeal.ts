export const autoMeal = {
  title: "Automatyczny posiłek",
  entryName: "Automatyczny posiłek",
  rowSubtitle: "Z automatycznego zapasu",
  explanation:
    "Automatyczny posiłek to przekąski i drobiazgi, których nie dodajesz do dziennika. Pojawia się sam każdego dnia, zgodnie z ustawieniem Profil → Automatyczny zapas.",
  editHint:
    "Żeby to zmienić, otwórz Profil → Automatyczny zapas. Żeby go usunąć, ustaw zapas na 0 kcal.",
  frozenHint:
    "Ten wpis należy do minionego dnia i już się nie zmieni, nawet jeśli później ustawisz inny zapas.",
  goToProfile: "Otwórz profil",
};

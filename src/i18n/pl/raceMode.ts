/**
 * Polish texts for days of very high energy use, at two levels. Above the soft threshold the user
 * is merely advised to eat enough to recover; above the hard one, targets are suspended for the
 * day and the eaten calories are shown without a goal.
 */
export const raceMode = {
  modalTitle: "⚠️ Wykryto dzień zawodów lub ultra",
  modalBody:
    "Spalono dziś {{kcal}} kcal. To za dużo na zwykłe liczenie makroskładników, więc cele są na dziś zawieszone.",
  softWarning:
    "Dzień dużego wysiłku. Zjedz tyle, żeby się zregenerować, nawet jeśli makroskładniki nie będą się idealnie zgadzać.",
  ultraBadge: "Tryb ultra",
  loggedTodayLabel: "zjedzone kcal · dzień ultra bez celów",
  softThresholdLabel: "Duży wysiłek powyżej",
  hardThresholdLabel: "Tryb ultra powyżej",
};

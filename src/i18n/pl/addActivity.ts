export const addActivity = {
  editTitle: "Edytuj aktywność",
  description: "Opis",
  descriptionPlaceholder: "np. Poranny bieg",
  caloriesBurned: "Spalone (kcal)",
  carbsBurned: "Energia z węglowodanów",
  carbsPresetLow: "Mało",
  carbsPresetModerate: "Średnio",
  carbsPresetHigh: "Dużo",
  carbsPresetMax: "Maks.",
  carbsBurnedPreview: "{{kcal}} kcal · cel rośnie o {{grams}} g węglowodanów",
  carbsBurnedHint: "Im cięższy wysiłek, tym więcej energii pochodzi z węglowodanów.",
  saveChanges: "Zapisz zmiany",
  missingDescription: "Podaj opis",
  enterValidCalorieAmount: "Podaj prawidłową liczbę kalorii",
  helpSheetTitle: "O aktywnościach",
  help: {
    description: {
      title: "Opis",
      body: "Nazwa aktywności w twoim dzienniku.",
    },
    caloriesBurned: {
      title: "Spalone (kcal)",
      body: "Energia zużyta podczas aktywności. Powiększa cel kalorii tego dnia.",
    },
    carbsBurned: {
      title: "Energia z węglowodanów",
      body: "Jaka część spalonej energii pochodziła z węglowodanów. O tyle rośnie cel węglowodanów tego dnia. Aktywności z intervals.icu mają na początku 100%, więc po lekkim wysiłku zmniejsz tę wartość.",
    },
  },
};

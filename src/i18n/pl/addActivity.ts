export const addActivity = {
  editTitle: "",
  description: "",
  descriptionPlaceholder: "",
  caloriesBurned: "",
  carbsBurned: "",
  carbsPresetLow: "",
  carbsPresetModerate: "",
  carbsPresetHigh: "",
  carbsPresetMax: "",
  carbsBurnedPreview: "",
  carbsBurnedHint: "",
  saveChanges: "",
  missingDescription: "",
  enterValidCalorieAmount: "",
  helpSheetTitle: "",
  help: {
    description: {
      title: "",
      body: "",
    },
    caloriesBurned: {
      title: "",
      body: "",
    },
    carbsBurned: {
      title: "",
      body: "",
    },
  },
};

export const addActivity = {
  editTitle: "Edit Activity",
  description: "",
  descriptionPlaceholder: "",
  caloriesBurned: "",
  carbsBurned: "",
  carbsPresetLow: "",
  carbsPresetModerate: "",
  carbsPresetHigh: "",
  carbsPresetMax: "",
  carbsBurnedPreview: "{{kcal}} kcal · {{grams}} g carbs added to target",
  carbsBurnedHint: "",
  saveChanges: "",
  missingDescription: "Missing description",
  enterValidCalorieAmount: "Enter a valid calorie amount",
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

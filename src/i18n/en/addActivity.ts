export const addActivity = {
  editTitle: "Edit Activity",
  description: "Description",
  descriptionPlaceholder: "e.g. Morning run",
  caloriesBurned: "Burned (kcal)",
  carbsBurned: "Energy from carbs",
  carbsPresetLow: "Low",
  carbsPresetModerate: "Moderate",
  carbsPresetHigh: "High",
  carbsPresetMax: "Max",
  carbsBurnedPreview: "{{kcal}} kcal · {{grams}} g carbs added to target",
  carbsBurnedHint: "The harder the effort, the more of the energy comes from carbs.",
  saveChanges: "Save changes",
  missingDescription: "Missing description",
  enterValidCalorieAmount: "Enter a valid calorie amount",
  helpSheetTitle: "About activities",
  help: {
    description: {
      title: "Description",
      body: "The name of the activity in your log.",
    },
    caloriesBurned: {
      title: "Burned (kcal)",
      body: "The energy you used during the activity. It's added to that day's calorie target.",
    },
    carbsBurned: {
      title: "Energy from carbs",
      body: "How much of the burned energy came from carbs. These carbs are added to that day's carb target. Activities from intervals.icu start at 100%, so lower the share if the effort was easy.",
    },
  },
} as const;

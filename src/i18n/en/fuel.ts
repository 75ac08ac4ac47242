export const fuel = {
  timelineTitle: "Fueling plan",
  phase: {
    pause: "Deficit paused",
    ramp: "Carb ramp",
    load: "Carb load",
    race: "Race day",
    none: "Normal",
  },
  carbsPerKg: "{{gPerKg}} g/kg carbs",
  fiber: "fiber {{g}} g",
} as const;

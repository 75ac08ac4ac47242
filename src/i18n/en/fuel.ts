export const fuel = {
  timelineTitle: "Fueling plan",
  phase: {
    pause: "",
    ramp: "",
    load: "",
    race: "",
    none: "",
  },
  carbsPerKg: "{{gPerKg}} g/kg carbs",
  fiber: "fiber {{g}} g",
};

export const fuel = {
  timelineTitle: "",
  phase: {
    pause: "",
    ramp: "",
    load: "",
    race: "",
    none: "",
  },
  carbsPerKg: "",
  fiber: "",
};

export const modeInfo = {
  title: "Active modes",
  carbLoadTitle: "Pre-event: Carb load",
  carbLoadBody:
    "Your carb target is now {{gPerKg}} g per kg of body weight, so you start with full energy stores. Fiber is kept low to go easy on your stomach, and your deficit is paused.",
  preRaceTitle: "Pre-event: Final days",
  preRaceBody:
    "Your deficit is paused and fiber is kept low to go easy on your stomach. A short event doesn't need extra carbs.",
  rampTitle: "Pre-event: Carb ramp",
  rampBody:
    "Your carb target goes up to {{gPerKg}} g per kg of body weight, the first step toward the full carb load. Your deficit is paused.",
  pauseTitle: "Pre-event: Deficit paused",
  pauseBody:
    "Your event is coming up, so your deficit is paused and you eat at maintenance. Extra carbs follow in a few days.",
  ultraTitle: "Ultra mode",
  ultraBody:
    "This day's training takes more energy than the ultra limit in your profile. That's too much for daily macro math, so there are no targets. Eat and drink to recover.",
} as const;

/**
 * Polish labels for the pre-race fuelling timeline, one per phase. `gPerKg` is relative to body
 * mass, so 8 g/kg at 70 kg means 560 g of carbohydrate.
 */
export const fuel = {
  timelineTitle: "Plan żywienia startowego",
  phase: {
    pause: "Deficyt wstrzymany",
    ramp: "Więcej węglowodanów",
    load: "Ładowanie węglowodanów",
    race: "Dzień zawodów",
    none: "Zwykły dzień",
  },
  carbsPerKg: "węglowodany {{gPerKg}} g/kg",
  fiber: "błonnik {{g}} g",
};

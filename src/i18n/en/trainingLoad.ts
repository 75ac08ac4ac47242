export const trainingLoad = {
  minimal: {
    label: "Minimal",
    desc: "No regular structured training",
  },
  light: {
    label: "Light",
    desc: "1–2x/week",
  },
  moderate: {
    label: "Moderate",
    desc: "3–4x/week",
  },
  heavy: {
    label: "Heavy",
    desc: "Near-daily or multi-sport",
  },
  competitive: {
    label: "Competitive",
    desc: "Competitive / active deficit",
  },
  custom: {
    label: "Custom",
    desc: "Choose your own protein amount",
    placeholder: "e.g. 1.7",
    currentValue: "{{value}} g/kg",
  },
} as const;

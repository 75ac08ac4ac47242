export const activity = {
  sedentary: {
    label: "Sedentary",
    desc: "Little or no exercise",
  },
  light: {
    label: "Lightly active",
    desc: "1–3 days/week",
  },
  moderate: {
    label: "Moderately active",
    desc: "3–5 days/week",
  },
  active: {
    label: "Very active",
    desc: "6–7 days/week",
  },
  extra: {
    label: "Extra active",
    desc: "Physical job / 2×/day",
  },
} as const;

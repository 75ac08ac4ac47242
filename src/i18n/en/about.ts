export const about = {
  description:
    "Fenmora is an offline-first calorie and macro tracker. Your data lives on your device; sync and backup stay under your control.",
  feedback: "Feedback",
} as const;

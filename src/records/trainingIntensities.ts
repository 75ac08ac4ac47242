export const TRAINING_INTENSITIES = ["easy", "moderate", "hard", "race"] as const;

export type TrainingIntensity = (typeof TRAINING_INTENSITIES)[number];

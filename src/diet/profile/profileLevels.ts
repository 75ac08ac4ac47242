/** What the profile editors offer, in the order in which it is shown. */

/** `multiplier` makes the day's energy out of the resting rate. */
export const ACTIVITY_LEVELS = [
  {
    value: "sedentary",
    labelKey: "activity.sedentary.label",
    descKey: "activity.sedentary.desc",
    multiplier: 1.2,
  },
  {
    value: "light",
    labelKey: "activity.light.label",
    descKey: "activity.light.desc",
    multiplier: 1.375,
  },
  {
    value: "moderate",
    labelKey: "activity.moderate.label",
    descKey: "activity.moderate.desc",
    multiplier: 1.55,
  },
  {
    value: "active",
    labelKey: "activity.active.label",
    descKey: "activity.active.desc",
    multiplier: 1.725,
  },
  {
    value: "extra",
    labelKey: "activity.extra.label",
    descKey: "activity.extra.desc",
    multiplier: 1.9,
  },
] as const;

export const TRAINING_LOAD_LEVELS = [
  {
    value: "minimal",
    labelKey: "trainingLoad.minimal.label",
    descKey: "trainingLoad.minimal.desc",
  },
  { value: "light", labelKey: "trainingLoad.light.label", descKey: "trainingLoad.light.desc" },
  {
    value: "moderate",
    labelKey: "trainingLoad.moderate.label",
    descKey: "trainingLoad.moderate.desc",
  },
  { value: "heavy", labelKey: "trainingLoad.heavy.label", descKey: "trainingLoad.heavy.desc" },
  {
    value: "competitive",
    labelKey: "trainingLoad.competitive.label",
    descKey: "trainingLoad.competitive.desc",
  },
] as const;

/** Grams of protein per kg of body weight for each training background. */
export const TRAINING_LOAD_PROTEIN_DEFAULTS = {
  minimal: 1.2,
  light: 1.4,
  moderate: 1.6,
  heavy: 1.8,
  competitive: 2,
} satisfies Record<(typeof TRAINING_LOAD_LEVELS)[number]["value"], number>;

/** Grams per kg that the profile editor accepts for a custom multiplier without a warning. */
export const PROTEIN_MULTIPLIER_MIN = 1.2;
export const PROTEIN_MULTIPLIER_MAX = 3;

/** `amount` is in kcal per day. */
export const DEFICIT_LEVELS = [
  { value: "none", labelKey: "deficit.none.label", descKey: "deficit.none.desc", amount: 0 },
  { value: "small", labelKey: "deficit.small.label", descKey: "deficit.small.desc", amount: 150 },
  { value: "safe", labelKey: "deficit.safe.label", descKey: "deficit.safe.desc", amount: 300 },
] as const;

/** `amount` is in kcal per day. */
export const BUFFER_LEVELS = [
  { value: "none", labelKey: "buffer.none.label", descKey: "buffer.none.desc", amount: 0 },
  { value: "low", labelKey: "buffer.low.label", descKey: "buffer.low.desc", amount: 100 },
  { value: "high", labelKey: "buffer.high.label", descKey: "buffer.high.desc", amount: 200 },
] as const;

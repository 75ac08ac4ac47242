import {
  ACTIVITY_LEVELS,
  TRAINING_LOAD_LEVELS,
  TRAINING_LOAD_PROTEIN_DEFAULTS,
} from "@/diet/profile/profileLevels";
import type { Profile } from "@/records/profile";
import { KCAL_PER_CARB, KCAL_PER_FAT, KCAL_PER_PROTEIN } from "@/values/energy";
import { roundWhole } from "@/values/numbers";

/** What the day changes about the profile's targets; null is the same as absent. */
export interface DayTargetOptions {
  /** Burned by activities, on top of the target. */
  extraKcal?: number | null;
  /** The carbohydrate among it. */
  extraCarbsG?: number | null;
  /** The day's own target, in place of the computed one. */
  kcalOverride?: number | null;
  /** In place of the profile's deficit. */
  deficitKcal?: number | null;
  /** Set by a fuel plan; wins over the day's own carbohydrate. */
  carbsBaseOverrideG?: number | null;
  carbsDayOverrideG?: number | null;
  proteinDayOverrideG?: number | null;
  /** The least protein in an illness or a recovery. */
  proteinFloorG?: number | null;
  /** Set by a fuel plan. */
  fiberOverrideG?: number | null;
}

/** Null where the profile lacks what a value is made of. */
export interface DailyTargets {
  rmr: number | null;
  tdee: number | null;
  /** Not rounded. */
  kcalTarget: number | null;
  protein_g: number | null;
  fat_g: number | null;
  carbs_g: number | null;
  fiber_g: number;
  /** Carbohydrate without that of the activities. */
  baseCarbsG: number | null;
  /** From the body weight alone. */
  autoMacros: { protein_g: number } | null;
  estimatedRmr: number | null;
  /** What is left for carbohydrate after protein and some fat. */
  estimatedCarbs: number | null;
  fatFloorG: number;
  /** Grams of protein per kg. */
  proteinMultiplier: number;
}

export function calcDailyTargets(profile: Profile, options: DayTargetOptions = {}): DailyTargets {
  const weightKg = profile.weight_kg;

  const estimatedRmr = estimateRmr(profile);
  const rmr = profile.rmr_override ?? estimatedRmr;
  const tdee = rmr && profile.activity_level ? calcTDEE(rmr, profile.activity_level) : null;
  const deficitKcal = options.deficitKcal ?? profile.deficit_kcal ?? 0;
  const computedKcal = tdee === null ? null : calcTarget(tdee, deficitKcal);
  const ownKcal = options.kcalOverride ?? null;
  const baseKcal = ownKcal ?? computedKcal;

  const proteinMultiplier = calcEffectiveProteinMultiplier(
    profile.training_background,
    profile.protein_multiplier,
  );
  const autoMacros = weightKg ? calcMacrosFromWeight(weightKg, proteinMultiplier) : null;
  const baseProteinG = profile.protein_override ?? autoMacros?.protein_g ?? null;
  const dayProteinG = options.proteinDayOverrideG ?? baseProteinG;
  const proteinG = dayProteinG === null ? null : Math.max(dayProteinG, options.proteinFloorG ?? 0);

  // Made from the base protein: a day with more protein gets more energy, not less carbohydrate.
  const estimatedCarbs = estimateCarbs(baseKcal, baseProteinG, weightKg);
  const baseCarbsG =
    options.carbsBaseOverrideG ??
    options.carbsDayOverrideG ??
    profile.carbs_override ??
    estimatedCarbs;
  const extraCarbsG = options.extraCarbsG ?? 0;
  const carbsG = baseCarbsG === null ? null : baseCarbsG + extraCarbsG;

  const extraKcal = options.extraKcal ?? 0;
  const fatFloorG = calcFatFloorG(weightKg, tdee);
  const { kcalTarget, fatG } = calcEnergyAndFat({
    plainTargetKcal: baseKcal === null ? null : baseKcal + extraKcal,
    isFixed: ownKcal !== null,
    proteinG,
    carbsG,
    fatFloorG,
    uncoveredKcal: Math.max(0, extraKcal - extraCarbsG * KCAL_PER_CARB),
  });

  return {
    rmr,
    tdee,
    kcalTarget,
    protein_g: proteinG,
    fat_g: fatG,
    carbs_g: carbsG,
    fiber_g: options.fiberOverrideG ?? calcFiberTargetG(profile.sex, profile.age),
    baseCarbsG,
    autoMacros,
    estimatedRmr,
    estimatedCarbs,
    fatFloorG,
    proteinMultiplier,
  };
}

interface EnergyInputs {
  /** With what was burned, before the macros raise it. */
  plainTargetKcal: number | null;
  /** Whether it is the day's own target, which the macros don't raise. */
  isFixed: boolean;
  proteinG: number | null;
  carbsG: number | null;
  fatFloorG: number;
  /** What was burned and is not given back as carbohydrate. */
  uncoveredKcal: number;
}

/** Fat gets what protein and carbohydrate leave. Where that is too little, a target that isn't fixed rises. */
function calcEnergyAndFat(inputs: EnergyInputs): {
  kcalTarget: number | null;
  fatG: number | null;
} {
  const { isFixed, proteinG, carbsG, fatFloorG, uncoveredKcal } = inputs;
  if (proteinG === null || carbsG === null) {
    return { kcalTarget: inputs.plainTargetKcal, fatG: null };
  }
  const plainTargetKcal = inputs.plainTargetKcal ?? 0;
  const proteinAndCarbsKcal = proteinG * KCAL_PER_PROTEIN + carbsG * KCAL_PER_CARB;
  const neededKcal = proteinAndCarbsKcal + fatFloorG * KCAL_PER_FAT + uncoveredKcal;
  const kcalTarget = isFixed ? plainTargetKcal : Math.max(plainTargetKcal, neededKcal);
  const leftFatG = roundWhole((kcalTarget - proteinAndCarbsKcal) / KCAL_PER_FAT);
  const fatG = Math.max(fatFloorG, leftFatG);
  if (isFixed || uncoveredKcal === 0) return { kcalTarget, fatG };

  // The uncovered energy went into fat, which is in whole grams.
  const macrosKcal = proteinAndCarbsKcal + fatG * KCAL_PER_FAT;
  return { kcalTarget: Math.max(plainTargetKcal, macrosKcal), fatG };
}

function estimateRmr({ weight_kg, height_cm, age, sex }: Profile): number | null {
  return weight_kg && height_cm && age && sex ? calcRMR(weight_kg, height_cm, age, sex) : null;
}

/** The resting metabolic rate in kcal, by Mifflin and St Jeor. */
function calcRMR(weightKg: number, heightCm: number, ageYears: number, sex: string | null): number {
  return roundWhole(10 * weightKg + 6.25 * heightCm - 5 * ageYears + (sex === "male" ? 5 : -161));
}

/** The energy of a whole day without sports. */
function calcTDEE(rmr: number, activityLevel: string): number {
  const level = ACTIVITY_LEVELS.find(({ value }) => value === activityLevel) ?? ACTIVITY_LEVELS[0];
  return roundWhole(rmr * level.multiplier);
}

export function calcTarget(tdee: number, deficitKcal: number): number {
  return Math.max(0, roundWhole(tdee - deficitKcal));
}

export function calcEffectiveProteinMultiplier(
  trainingBackground: string | null,
  customMultiplier: number | null,
): number {
  const level = TRAINING_LOAD_LEVELS.find(({ value }) => value === trainingBackground);
  return customMultiplier ?? TRAINING_LOAD_PROTEIN_DEFAULTS[level?.value ?? "moderate"];
}

export function calcMacrosFromWeight(
  weightKg: number,
  proteinMultiplier: number,
): { protein_g: number } {
  return { protein_g: roundWhole(weightKg * proteinMultiplier) };
}

const RESERVED_FAT_G_PER_KG = 1;

function estimateCarbs(
  kcal: number | null,
  proteinG: number | null,
  weightKg: number | null,
): number | null {
  if (kcal === null || proteinG === null || !weightKg) return null;
  const fatG = roundWhole(weightKg * RESERVED_FAT_G_PER_KG);
  const leftKcal = kcal - proteinG * KCAL_PER_PROTEIN - fatG * KCAL_PER_FAT;
  return Math.max(0, roundWhole(leftKcal / KCAL_PER_CARB));
}

const FAT_FLOOR_G_PER_KG = 0.8;
const FAT_FLOOR_WITHOUT_WEIGHT_G = 58;
const FAT_FLOOR_SHARE_OF_TDEE = 0.2;

export function calcFatFloorG(weightKg: number | null, tdee: number | null): number {
  return Math.max(
    weightKg ? roundWhole(weightKg * FAT_FLOOR_G_PER_KG) : FAT_FLOOR_WITHOUT_WEIGHT_G,
    roundWhole(((tdee ?? 0) * FAT_FLOOR_SHARE_OF_TDEE) / KCAL_PER_FAT),
  );
}

const FIBER_DEFAULT_G = 30;
const FIBER_G_BY_SEX: Partial<Record<string, { upTo50: number; older: number }>> = {
  male: { upTo50: 38, older: 30 },
  female: { upTo50: 25, older: 21 },
};

export function calcFiberTargetG(sex: string | null, ageYears: number | null): number {
  const amounts = FIBER_G_BY_SEX[sex ?? ""];
  if (!amounts || ageYears === null) return FIBER_DEFAULT_G;
  return ageYears <= 50 ? amounts.upTo50 : amounts.older;
}

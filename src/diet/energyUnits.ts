export const KCAL_PER_PROTEIN = 4;
export const KCAL_PER_CARB = 4;
export const KCAL_PER_FAT = 9;
export const KCAL_PER_FIBER = 2;

/** Turns an energy balance into a change of body weight. */
export const KCAL_PER_KG_FAT = 7700;

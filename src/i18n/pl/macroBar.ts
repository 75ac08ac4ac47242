/**
 * Polish fragments for progress towards a macro target. "Of" has two forms because the preposition
 * follows the spoken number: "ze 100" (ze stu) but "z 200" (z dwustu), so the caller must pick
 * between `of` and `of_ze`.
 */
export const macroBar = {
  of: "z",
  of_ze: "ze",
  left: "zostało {{amount}}",
  over: "{{amount}} ponad cel",
};

import { fmt1 } from "@/values/numbers";
import type { CompleteDayRequest, DietDayInput } from "./buildCompleteDayRequest";
import type { DietLibraryItem } from "./buildLibraryInput";

const TASK =
  "Propose one combination of foods with their amounts in grams. It is meant to be eaten together during the rest of the day, and its totals should match the remaining macros as closely as possible while staying within the remaining kcal. Give no alternatives and no choice of options for a meal.";

const LIBRARY_FIRST =
  "Take items of the library first. Where they don't do, other foods are allowed: those carry no libraryId and get your own estimate of their macros.";

const LIBRARY_ONLY = "Use foods of the library only. Each item must name a valid libraryId.";

const WHOLE_ONLY =
  'The lines marked "whole only" are saved dishes. Such a dish may only be proposed as one whole dish with the stated grams and totals, never as a fraction or a multiple. Choose dishes by those totals.';

const ACTIVITIES =
  "What was burned by activities that are done is already part of the targets and of the remaining amounts. For planned activities the expected burn is given for context only; around training, lean towards carbohydrate and protein. Never add or subtract the kcal of an activity again.";

const LANGUAGE = "Answer in the language of the user hint and of the names in the library.";

const ITEMS =
  "For each item compute grams, kcal, fat, carbs and protein for the proposed amount (the library's values are per 100 g). Set mealTagId to the id of one of the day's meal tags when one fits.";

const CONTRACT =
  'Reply with JSON only, without any prose, in this shape: {"days":[{"date":"YYYY-MM-DD","items":[{"libraryId"?:string,"name":string,"grams":number,"kcal":number,"fat":number,"carbs":number,"protein":number,"estimated":boolean,"mealTagId"?:string}]}]}';

export function buildDietPrompt({
  hint,
  allowExternal,
  days,
  library,
}: CompleteDayRequest): string {
  return [
    TASK,
    allowExternal ? LIBRARY_FIRST : LIBRARY_ONLY,
    library.some(({ wholeOnly }) => wholeOnly) && WHOLE_ONLY,
    ACTIVITIES,
    LANGUAGE,
    ITEMS,
    hint && `User hint: ${hint}`,
    ["Days:", ...days.map(dayBlock)].join("\n"),
    ["Library:", ...(library.length > 0 ? library.map(libraryLine) : ["(empty)"])].join("\n"),
    CONTRACT,
  ]
    .filter(Boolean)
    .join("\n\n");
}

function dayBlock(day: DietDayInput): string {
  const { remaining, plannedDeficitKcal, targetKcal, targetFat, targetCarbs, targetProtein } = day;
  const targets = { kcal: targetKcal, fat: targetFat, carbs: targetCarbs, protein: targetProtein };
  const activities = day.activities.map(
    ({ name, estKcalBurned, done }) =>
      `${name} (${estKcalBurned ?? "?"} kcal, ${done ? "done" : "planned"})`,
  );
  const tags = day.mealTags.map(({ id, name }) => `${id}=${name}`);
  return [
    `Date ${day.date}`,
    `  Targets: ${macrosText(targets)}`,
    plannedDeficitKcal > 0 &&
      `  Planned deficit: ${plannedDeficitKcal} kcal (already subtracted from the targets and the remaining amounts; do not subtract it again)`,
    `  Remaining to eat: ${macrosText(remaining)}`,
    `  Activities: ${activities.join("; ") || "none"}`,
    `  Meal tags (id=name): ${tags.join(", ") || "none"}`,
  ]
    .filter(Boolean)
    .join("\n");
}

function libraryLine({ id, name, per100, defaultGrams, wholeOnly }: DietLibraryItem): string {
  if (!wholeOnly) {
    return `${id} | ${name} | per100g ${macrosText(per100)} | default ${defaultGrams}g`;
  }
  const whole = (value: number) => fmt1((value * defaultGrams) / 100);
  const totals = {
    kcal: whole(per100.kcal),
    fat: whole(per100.fat),
    carbs: whole(per100.carbs),
    protein: whole(per100.protein),
  };
  return `${id} | ${name} | whole only, ${defaultGrams}g = ${macrosText(totals)}`;
}

/** A day's macro without a target may be anything; a 0 would make the AI avoid it. */
function macrosText({ kcal, fat, carbs, protein }: DietDayInput["remaining"]): string {
  return `kcal ${kcal}, fat ${fat ?? "any"}, carbs ${carbs ?? "any"}, protein ${protein ?? "any"}`;
}

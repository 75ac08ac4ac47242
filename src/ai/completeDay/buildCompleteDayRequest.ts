import type { DishSummary } from "@/db/tables/dishes";
import type { MealTag } from "@/db/tables/mealTags";
import type { EffectiveTarget } from "@/diet/targets/calcEffectiveTarget";
import type { EventRecord } from "@/records/eventRecord";
import { effectiveSessionEstimate, visiblePlannedSessions } from "@/records/plannedSessions";
import type { EntryRow, FoodLibraryRow } from "@/records/rows.types";
import { parseSessionMetrics } from "@/records/sessionMetrics";
import type { Totals } from "@/records/totals";
import { roundWhole, wholeOrNull } from "@/values/numbers";
import { buildLibraryInput, type DietLibraryItem } from "./buildLibraryInput";

interface CompleteDayInput {
  date: string;
  /** What the user wishes for, possibly nothing. */
  hint: string;
  /** Whether foods may be proposed that the library doesn't have. */
  allowExternal: boolean;
  targetKcal: number | null;
  plannedDeficitKcal: number;
  macroTargets: Omit<EffectiveTarget["macroTargets"], "fiber">;
  /** What was eaten. */
  logged: Omit<Totals, "fiber">;
  /** Food and activities. */
  entries: readonly Pick<EntryRow, "entry_type" | "food_name" | "kcal">[];
  sessions: readonly EventRecord[];
  mealTags: readonly MealTag[];
  library: readonly FoodLibraryRow[];
  dishes: readonly DishSummary[];
}

/** What an AI has to know to propose the rest of a day's food. */
export interface CompleteDayRequest {
  mode: "complete_day";
  hint?: string;
  allowExternal: boolean;
  days: DietDayInput[];
  library: DietLibraryItem[];
}

/** In whole kcal and grams. A macro is null when the day has no target for it. */
export interface DietDayInput {
  date: string;
  targetKcal: number;
  targetFat: number | null;
  targetCarbs: number | null;
  targetProtein: number | null;
  plannedDeficitKcal: number;
  /** Only the energy can be below 0. */
  remaining: { kcal: number } & Record<"fat" | "carbs" | "protein", number | null>;
  activities: DietActivity[];
  mealTags: Pick<MealTag, "id" | "name">[];
}

interface DietActivity {
  name: string;
  estKcalBurned: number | null;
  done: boolean;
}

export function buildCompleteDayRequest(input: CompleteDayInput): CompleteDayRequest {
  const hint = input.hint.trim();
  return {
    mode: "complete_day",
    ...(hint && { hint }),
    allowExternal: input.allowExternal,
    days: [describeDay(input)],
    library: buildLibraryInput(input.library, input.dishes),
  };
}

function describeDay(input: CompleteDayInput): DietDayInput {
  const { date, logged, macroTargets, mealTags } = input;
  const targetKcal = input.targetKcal ?? 0;
  const { fat, carbs, protein } = macroTargets;
  const left = (target: number | null, eaten: number) =>
    target === null ? null : Math.max(0, roundWhole(target - eaten));
  return {
    date,
    targetKcal: roundWhole(targetKcal),
    targetFat: wholeOrNull(fat),
    targetCarbs: wholeOrNull(carbs),
    targetProtein: wholeOrNull(protein),
    plannedDeficitKcal: roundWhole(input.plannedDeficitKcal),
    remaining: {
      kcal: roundWhole(targetKcal - logged.kcal),
      fat: left(fat, logged.fat),
      carbs: left(carbs, logged.carbs),
      protein: left(protein, logged.protein),
    },
    activities: [...doneActivities(input.entries), ...plannedActivities(input.sessions, date)],
    mealTags: mealTags.map(({ id, name }) => ({ id, name })),
  };
}

function doneActivities(entries: CompleteDayInput["entries"]): DietActivity[] {
  return entries
    .filter(({ entry_type }) => entry_type === "activity")
    .map(({ food_name, kcal }) => ({
      name: food_name,
      estKcalBurned: kcal > 0 ? kcal : null,
      done: true,
    }));
}

/** One that nobody knows the energy of tells the AI nothing. */
function plannedActivities(sessions: readonly EventRecord[], date: string): DietActivity[] {
  return visiblePlannedSessions(sessions, date).flatMap(({ name, event_json }) => {
    const { kcal } = effectiveSessionEstimate(parseSessionMetrics(event_json));
    return kcal === null ? [] : { name, estKcalBurned: kcal, done: false };
  });
}

/*
 * Reads the diet data of the 14 days up to yesterday and keeps a snapshot text for the AI up to
 * date with it. The data passes through three stages: readPeriod fetches the rows, describePeriod
 * turns them into the input of the snapshot, and buildAnalysisSnapshot writes the text. The first
 * two do not depend on the question, so a new question only repeats the last stage. Until the
 * rows, the profile and the deficit phases are all there, the text is empty.
 */
import { useCallback, useMemo } from "react";
import { useTranslation } from "react-i18next";
import { LANGUAGE_NAMES, promptLanguage } from "@/ai/prompts/promptLanguage";
import { useLiveRead } from "@/db/live/useLiveRead";
import { getActivitiesRange } from "@/db/tables/activityEntries";
import { getDailyTargetsRange } from "@/db/tables/dailyTargets";
import { getStatsRange, getTopFoodsRange } from "@/db/tables/entryStats";
import { getMealTags, getTagStatsByDayRange } from "@/db/tables/mealTags";
import { getWeightRange } from "@/db/tables/weightEntries";
import { calcCutStatus } from "@/diet/cut/calcCutStatus";
import { calcWeeklyLossPct } from "@/diet/cut/calcWeeklyLossPct";
import { type DeficitPhase, deficitForDate } from "@/diet/cut/deficitForDate";
import { useDeficitPhases } from "@/diet/cut/useDeficitPhases";
import { useDeficitPhasesStore } from "@/diet/cut/useDeficitPhasesStore";
import { useToday } from "@/diet/day/useToday";
import { useProfile } from "@/diet/profile/useProfile";
import { buildAnalysisDays } from "@/diet/targets/buildAnalysisDays";
import { burnedCarbsG } from "@/diet/targets/calcDayStat";
import { useAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import type { Profile } from "@/records/profile";
import type { MacroGrams } from "@/records/totals";
import { shiftDay } from "@/values/dates";
import { getAnalysisPrompt } from "../prompts/dietAnalysisPrompt";
import { type AnalysisSnapshotInput, buildAnalysisSnapshot } from "./buildAnalysisSnapshot";
import { weeklyWeightAverages } from "./weightSection";

/** The entries of older days are folded into sums, without tags and foods. */
const PERIOD_DAYS = 14;
/**
 * The heading of the weekly averages in weightSection names these 8 weeks as fixed text, so both
 * must change together.
 */
const WEIGHT_WEEKS = 8;
const UNTAGGED = "(untagged)";

/** The last two weeks up to yesterday as a text for an AI, with the user's question in it. */
export function useAnalysisSnapshot(question: string) {
  const { i18n } = useTranslation();
  const today = useToday();
  const accountId = useAccountId();
  const { profile, loading: isProfileLoading } = useProfile();
  const phases = useDeficitPhases();
  const hasPhases = useDeficitPhasesStore((state) => state.initialized);
  // Today stays out, since a day that is not over would pull the averages down. The function keeps
  // its identity until the day or the account changes, so a mere render does not hand useLiveRead
  // a new one.
  const read = useCallback(
    (db: Database) => readPeriod(db, shiftDay(today, -1), accountId),
    [today, accountId],
  );
  const { value: period, status } = useLiveRead(read);

  // Waiting for all three sources avoids a snapshot with a missing profile or without the phases
  // of a cut.
  const data = useMemo(
    () =>
      period && hasPhases && !isProfileLoading ? describePeriod(period, profile, phases) : null,
    [period, hasPhases, isProfileLoading, profile, phases],
  );
  const languageName = LANGUAGE_NAMES[promptLanguage(i18n.language)];
  const text = useMemo(() => {
    if (!data) return "";
    const { version, text: promptText } = getAnalysisPrompt();
    return buildAnalysisSnapshot({
      ...data,
      generatedOn: today,
      promptVersion: version,
      promptText,
      languageName,
      question,
    });
  }, [data, today, languageName, question]);

  // A failure ends the loading state, which would otherwise last as long as there is no data.
  // Without data notEnoughData stays false, so it does not show up while loading.
  const error = status === "failed";
  return {
    text,
    loading: !data && !error,
    notEnoughData: data !== null && !data.days.some(({ logged }) => logged),
    error,
  };
}

type Period = Awaited<ReturnType<typeof readPeriod>>;

async function readPeriod(db: Database, periodEnd: string, accountId: string | null) {
  // Both ends count, hence the 1: a period that ends on the 20th starts 13 days earlier, on the
  // 7th.
  const periodStart = shiftDay(periodEnd, 1 - PERIOD_DAYS);
  // Goes back 55 days, so that the eight weeks of averages are complete, the last day included.
  const weightStart = shiftDay(periodEnd, 1 - 7 * WEIGHT_WEEKS);
  // The reads do not depend on each other and run side by side; if one of them fails, the whole
  // read fails.
  const [stats, targets, tagStats, mealTags, weighings, foods, activities] = await Promise.all([
    getStatsRange(db, periodStart, periodEnd, accountId),
    getDailyTargetsRange(db, periodStart, periodEnd),
    getTagStatsByDayRange(db, periodStart, periodEnd),
    getMealTags(db),
    getWeightRange(db, weightStart, periodEnd),
    getTopFoodsRange(db, periodStart, periodEnd),
    getActivitiesRange(db, periodStart, periodEnd),
  ]);
  return {
    periodStart,
    periodEnd,
    stats,
    targets,
    tagStats,
    mealTags,
    weighings,
    foods,
    activities,
  };
}

/**
 * What is left out here comes from the question, the prompt, the language and the current day, and
 * is added when the text is built.
 */
type PeriodData = Omit<
  AnalysisSnapshotInput,
  "generatedOn" | "promptVersion" | "promptText" | "languageName" | "question"
>;

function describePeriod(
  period: Period,
  profile: Profile,
  phases: readonly DeficitPhase[],
): PeriodData {
  const { periodStart, periodEnd, weighings } = period;
  // The dates are counted out rather than taken from the rows, so a day without entries is still
  // among the 14.
  const dates = Array.from({ length: PERIOD_DAYS }, (_, index) => shiftDay(periodStart, index));
  const days = buildAnalysisDays(dates, profile, period.stats, period.targets, phases);
  const loggedDates = new Set(days.filter(({ logged }) => logged).map(({ date }) => date));
  // The last of these becomes the weight in the profile, so the rows must come with the oldest
  // first. Without a weighing in the eight weeks the weight stored in the profile is used.
  const weights = weighings.map(({ date, weight_kg }) => ({ date, weightKg: weight_kg }));
  // A loss is positive here but negative in the snapshot, so 0.5 becomes -0.5. Null is passed on
  // as it is, because negating it would claim a change of 0.
  const lossPct = calcWeeklyLossPct(weighings, periodEnd);
  return {
    periodStart,
    periodEnd,
    profile: {
      sex: profile.sex ?? "",
      age: profile.age,
      heightCm: profile.height_cm,
      weightKg: weights.at(-1)?.weightKg ?? profile.weight_kg,
      activityLevel: profile.activity_level ?? "",
      tdee: days.at(-1)?.tdee ?? null,
      plannedDeficitKcal: deficitForDate(phases, periodEnd),
      cutLabel: cutLabel(phases, profile, periodEnd),
      weeklyLossPct: lossPct === null ? null : -lossPct,
    },
    days: days.map(({ eaten, target, ...day }) => ({
      ...day,
      eaten: inGrams(eaten),
      target: target && inGrams(withoutBurnedCarbs(target, day.date, period)),
    })),
    weights,
    weeklyWeightAvgs: weeklyWeightAverages(weights, periodEnd, WEIGHT_WEEKS),
    tags: sumByTagName(period, loggedDates),
    activities: period.activities,
    foods: period.foods.map(({ food_name, count, kcal }) => ({ name: food_name, count, kcal })),
  };
}

function inGrams({ fat, carbs, protein, fiber }: MacroGrams) {
  return { fatG: fat, carbsG: carbs, proteinG: protein, fiberG: fiber };
}

/** The snapshot tells the AI that its carbohydrate targets are those of a day without training. */
function withoutBurnedCarbs(target: MacroGrams, date: string, { stats }: Period): MacroGrams {
  const row = stats.find((day) => day.date === date);
  // Only the carbs of a copy are lowered. The target kcal of the day keep the burned energy, which
  // is what the closing sentence of the days section says.
  return { ...target, carbs: target.carbs - burnedCarbsG(row) };
}

function cutLabel(phases: readonly DeficitPhase[], profile: Profile, date: string): string {
  // Phases other than the two named below count as not being in a cut. A cut in its third of eight
  // weeks gives "week 3 of 8".
  const { phase, reason, deficitWeek, plannedWeeks } = calcCutStatus(phases, profile, date);
  if (phase === "cut") return `week ${deficitWeek} of ${plannedWeeks}`;
  if (phase === "maintenance") return reason === "diet_break" ? "diet break" : "maintenance";
  return "not in a cut";
}

/** Without the automatic meals of days on which nothing was logged. */
function sumByTagName(
  { tagStats, mealTags }: Period,
  loggedDates: ReadonlySet<string>,
): { name: string; kcal: number }[] {
  // The key may be null so that entries without a tag can be looked up too. They find no name,
  // like those whose tag no longer exists, and both end up under the untagged label.
  const names = new Map<string | null, string>(mealTags.map(({ id, name }) => [id, name]));
  const sums = new Map<string, number>();
  for (const { date, tag_id, kcal } of tagStats) {
    if (!loggedDates.has(date)) continue;
    const name = names.get(tag_id) ?? UNTAGGED;
    // Sums go by name and not by id, so two tags with the same name share one figure.
    sums.set(name, (sums.get(name) ?? 0) + kcal);
  }
  return Array.from(sums, ([name, kcal]) => ({ name, kcal }));
}

/*
 * Turns one input object of figures into the Markdown text that an AI receives. Each section is an
 * array of lines with its heading first; buildAnalysisSnapshot collects these arrays from the
 * section builders and joins lines with a newline and sections with an empty line. It reads
 * neither clock nor database, so the caller has to pass the dates, the prompt and the language
 * name. The "## " at the start of a section is also where splitSnapshotSections cuts, so the
 * prompt and the question are escaped before they go in.
 */
import { byDate } from "@/values/dates";
import { sum } from "@/values/numbers";
import { daysSection, type SnapshotDay } from "./daysSection";
import { foodsSection, type SnapshotFood } from "./foodsSection";
import { joinOrNone, NOT_AVAILABLE, oneDecimal, shortName, whole } from "./snapshotValues";
import { type SnapshotWeight, type WeeklyWeight, weightSection } from "./weightSection";

export interface AnalysisSnapshotInput {
  periodStart: string;
  periodEnd: string;
  profile: SnapshotProfile;
  /** Those of the period, the oldest first. */
  days: readonly SnapshotDay[];
  /** Also from the weeks before the period. */
  weights: readonly SnapshotWeight[];
  weeklyWeightAvgs: readonly WeeklyWeight[];
  tags: readonly { name: string; kcal: number }[];
  activities: readonly { date: string; name: string; kcal: number }[];
  foods: readonly SnapshotFood[];
  generatedOn: string;
  promptVersion: string;
  promptText: string;
  /** The language in which the AI answers. */
  languageName: string;
  question: string;
}

/**
 * Text that is not known comes as an empty string and a number as null; profileSection writes both
 * as n/a.
 */
interface SnapshotProfile {
  sex: string;
  age: number | null;
  heightCm: number | null;
  weightKg: number | null;
  activityLevel: string;
  tdee: number | null;
  plannedDeficitKcal: number;
  cutLabel: string;
  /** Below 0 for a loss. */
  weeklyLossPct: number | null;
}

/** What an AI gets to know of the last days, as Markdown. Apart from the user's words it is English. */
export function buildAnalysisSnapshot(input: AnalysisSnapshotInput): string {
  const { periodStart, periodEnd, days, weights } = input;
  // The dates are compared as text, which works for year-month-day strings, and both ends count.
  // Without this the daily entries and the trend would take in weighings from before the period.
  const periodWeights = weights.filter(({ date }) => periodStart <= date && date <= periodEnd);
  const blocks = [
    [
      "# Fenmora diet snapshot",
      `Period: ${periodStart} to ${periodEnd} (${days.length} days) | Prompt version: ${input.promptVersion} | Generated: ${input.generatedOn}`,
    ],
    ["## Instructions", withoutHeadings(fillPromptLanguage(input.promptText, input.languageName))],
    ["## User question", withoutHeadings(input.question.trim()) || "(none)"],
    profileSection(input.profile),
    daysSection(days),
    activitiesSection(input.activities),
    weightSection(periodWeights, input.weeklyWeightAvgs),
    tagsSection(input.tags),
    foodsSection(input.foods, days.length),
  ];
  return `${blocks.map((lines) => lines.join("\n")).join("\n\n")}\n`;
}

function fillPromptLanguage(text: string, languageName: string): string {
  // The name comes from a function because a plain replacement string would have sequences such as
  // `$&` read as patterns.
  return text.replaceAll("{{language}}", () => languageName);
}

/** What others wrote must not open a section of its own. */
function withoutHeadings(text: string): string {
  // The m flag lets ^ match at the start of each line, so "## Plan" becomes "\## Plan", which
  // Markdown shows as plain text. A # further on in a line stays as it is.
  return text.replace(/^#/gm, "\\#");
}

function profileSection(profile: SnapshotProfile): string[] {
  const { sex, age, heightCm, weightKg, activityLevel, tdee, weeklyLossPct } = profile;
  // Null is handled here because oneDecimal alone would give "n/a %/week".
  const change = weeklyLossPct === null ? NOT_AVAILABLE : `${oneDecimal(weeklyLossPct)} %/week`;
  return [
    "## Profile",
    `- Sex: ${sex || NOT_AVAILABLE} | Age: ${whole(age)} | Height: ${whole(heightCm)} cm | Weight: ${oneDecimal(weightKg)} kg`,
    `- Activity level: ${activityLevel || NOT_AVAILABLE} | TDEE: ${whole(tdee)} kcal`,
    `- Planned deficit: ${whole(profile.plannedDeficitKcal)} kcal/day | Cut week: ${profile.cutLabel}`,
    `- Weekly weight change: ${change}`,
  ];
}

const SHOWN_ACTIVITIES = 40;

function activitiesSection(activities: AnalysisSnapshotInput["activities"]): string[] {
  // Sorts a copy, since the input is readonly, and keeps the end of the list, which holds the
  // newest. Of 45 activities the 5 oldest are left out, and a line says so.
  const shown = [...activities]
    .sort(byDate)
    .slice(-SHOWN_ACTIVITIES)
    .map(({ date, name, kcal }) => `${date} | ${shortName(name)} | ${whole(kcal)} kcal burned`);
  const omitted = activities.length - shown.length;
  return [
    "## Activities",
    ...(omitted > 0 ? [`(${omitted} older activities omitted)`] : []),
    ...(shown.length > 0 ? shown : ["(none)"]),
  ];
}

const SHOWN_TAGS = 12;

function tagsSection(tags: AnalysisSnapshotInput["tags"]): string[] {
  // Dropping what is not above 0 keeps the total above 0 whenever a share is worked out. The total
  // covers all these tags, not just the shown ones, so the printed shares can add up to less than
  // 100%.
  const eaten = tags.filter(({ kcal }) => Number.isFinite(kcal) && kcal > 0);
  const total = sum(eaten.map(({ kcal }) => kcal));
  const shown = [...eaten]
    .sort((a, b) => b.kcal - a.kcal || a.name.localeCompare(b.name))
    .slice(0, SHOWN_TAGS)
    .map(({ name, kcal }) => `${shortName(name)} ${whole(kcal)} (${whole((kcal / total) * 100)}%)`);
  return ["## Tags (kcal per tag, logged days)", joinOrNone(shown)];
}

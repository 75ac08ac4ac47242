import { cutText } from "@/values/cutText";
import { parseAmount } from "./parseStage";
import { readBlocks } from "./readBlocks";
import type { WorkoutBlock, WorkoutLine } from "./workout.types";

/** Reads a workout as the AI writes it, in spite of the usual small deviations from the language. */
export function repairWorkoutDsl(text: string): { blocks: WorkoutBlock[]; errors: string[] } {
  const lines: WorkoutLine[] = [];
  const errors: string[] = [];
  for (const { number, text: line } of contentLines(text)) {
    const repaired = repairLine(line);
    if (repaired) lines.push(...repaired.map((text) => ({ number, text })));
    else errors.push(`line ${number}: not a stage or repeat ("${cutText(line, 40)}")`);
  }
  const read = readBlocks(lines, { strict: false });
  errors.push(...read.errors);
  if (read.blocks.length === 0) errors.push("no stages");
  return { blocks: read.blocks, errors };
}

/** Trimmed, without code fences and without the heading that may stand before the first stage. */
function contentLines(text: string): WorkoutLine[] {
  const lines = text
    .split(/\r\n|[\n\r\u2028\u2029]/)
    .map((line, index) => ({ number: index + 1, text: line.trim() }))
    .filter((line) => !line.text.startsWith("```"));
  const first = lines.find((line) => line.text !== "");
  if (first) first.text = first.text.replace(/^description\s*:\s*/i, "");
  return lines;
}

/** Null for prose. "4x - go 4m z4 hr" becomes two lines. */
function repairLine(line: string): string[] | null {
  if (line === "") return [""];
  const [, count, sameLine] = /^(\d+)\s*x(?:\s+([-•*].*))?$/i.exec(line) ?? [];
  const repeat = count === undefined ? [] : [`${count}x`];
  if (count !== undefined && sameLine === undefined) return repeat;
  const [, stage] = /^[-•*]\s*(\S.*)$/.exec(sameLine ?? line) ?? [];
  return stage === undefined ? null : [...repeat, repairStage(stage)];
}

function repairStage(text: string): string {
  const spelled = SPELLINGS.reduce((result, [from, to]) => result.replace(from, to), text);
  const tokens = spelled.split(" ");

  let suffix = SUFFIXES.get(tokens.at(-1)?.toLowerCase() ?? "");
  if (suffix) tokens.pop();

  let intensity = tokens.at(-1)?.toLowerCase() ?? "";
  if (/^z\d+(-z\d+)?$/.test(intensity)) {
    suffix ??= "hr";
    tokens.pop();
  } else if (/^\d+:\d+(-\d+:\d+)?$/.test(intensity)) {
    suffix ??= "Pace";
    tokens.pop();
  } else if (parseAmount(intensity) && suffix !== "Pace") {
    suffix = "hr";
    intensity = /warm|cool/i.test(tokens.slice(0, -1).join(" ")) ? "z1-z2" : "z2";
  } else {
    return `- ${spelled}`;
  }

  const amount = tokens.at(-1)?.toLowerCase();
  if (amount && parseAmount(amount)) tokens.splice(-1, 1, amount);
  return ["-", ...tokens, intensity, suffix].join(" ");
}

const SUFFIXES = new Map([
  ["hr", "hr"],
  ["pace", "Pace"],
]);

/** In this order: a pace per km must be known before distances are looked for. */
const SPELLINGS: [RegExp, string][] = [
  [/(\d+:\d+)\s*\/\s*km\b/gi, "$1 Pace"],
  [/(?<=\d:)(?=\d(?!\d))/g, "0"],
  [/(\d)\s*km\b/gi, "$1km"],
  [/(?<![\d.])(?=\.\d+km\b)/g, "0"],
  [/(\d)\s*min(?:ute)?s?\b/gi, "$1m"],
  [/(\d)\s*sec(?:ond)?s?\b/gi, "$1s"],
  [/\s+/g, " "],
];

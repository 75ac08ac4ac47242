import { parseTrainingResponse, type WeekRules } from "./parseTrainingResponse";
import { buildRetryFeedback, shouldRetryTrainingResponse, trainingProblems } from "./retryFeedback";
import type { TrainingParseError } from "./TrainingParseError";

const rules: WeekRules = {
  weekStart: "2026-01-12",
  weekEnd: "2026-01-18",
  fromDate: null,
  hoursPerWeek: null,
};
const run = {
  sport: "run",
  date: "2026-01-13",
  duration_min: 40,
  intensity: "easy",
  name: "Easy run",
  description: "- easy 40m z2 hr",
};

const reply = (...sessions: unknown[]) => JSON.stringify({ week_summary: " Go! ", sessions });
const parse = (text: string, other: Partial<WeekRules> = {}) =>
  parseTrainingResponse(text, { ...rules, ...other });

function rejection(text: string, other?: Partial<WeekRules>): TrainingParseError {
  try {
    parse(text, other);
  } catch (error) {
    return error as TrainingParseError;
  }
  throw new Error("The reply was accepted");
}

test.each([
  ["as asked for", reply(run)],
  ["in a code fence", `\`\`\`json\n${JSON.stringify(JSON.parse(reply(run)), null, 2)}\n\`\`\`\n`],
  ["between other text", `Here is your week:\n\n${reply(run)}\n\nHave fun!`],
  ["in a fence between other text", `Sure!\n\`\`\`\n${reply(run)}\n\`\`\`\nHave fun!`],
  ["with line breaks in its texts", reply(run).replace(" Go!", "\n\tGo!\r\n")],
])("reads a reply %s", (_, text) => {
  expect(parse(text)).toEqual({
    week_summary: "Go!",
    sessions: [{ ...run, repaired: false }],
    warnings: [],
    received: 1,
    dropped: 0,
  });
});

test.each([
  ["sport and intensity in other letters", { sport: " Run ", intensity: "Easy" }, {}],
  ["minutes as text", { duration_min: "40" }, {}],
  ["minutes with decimals", { duration_min: 40.4 }, {}],
  ["a long name", { name: `${"long ".repeat(16)}run` }, { name: "long ".repeat(16).trim() }],
  ["a workout that needs repair", { description: "- easy 40 min" }, { repaired: true }],
  [
    "line breaks that are escaped twice",
    { description: "- easy 20m z2 hr\\n\\n- steady 20m z3 hr\\r\\n" },
    { description: "- easy 20m z2 hr\n\n- steady 20m z3 hr" },
  ],
])("accepts %s", (_, written, read) => {
  expect(parse(reply({ ...run, ...written })).sessions).toMatchObject([{ ...run, ...read }]);
});

test.each<[Record<string, unknown>, string, Partial<WeekRules>?]>([
  [{ sport: "cycling" }, 'unknown sport "cycling"'],
  [
    { sport: "Bike" },
    'sport "bike" is not one of the plan\'s sports (run, swim)',
    { sports: ["run", "swim"] },
  ],
  [{ date: "2026-02-30" }, 'invalid date "2026-02-30"'],
  [{ date: "2026-1-13" }, 'invalid date "2026-1-13"'],
  [{ date: "2026-01-19" }, "date 2026-01-19 outside the week 2026-01-12 to 2026-01-18"],
  [
    {},
    "date 2026-01-13 is before 2026-01-14, plan from 2026-01-14 only",
    { fromDate: "2026-01-14" },
  ],
  [{ duration_min: "45 min" }, 'invalid duration_min "45 min"'],
  [{ duration_min: "" }, "duration_min 0 outside 10-300"],
  [{ duration_min: 300.5 }, "duration_min 301 outside 10-300"],
  [{ intensity: "brutal" }, 'unknown intensity "brutal"'],
  [{ name: " " }, "missing name"],
  [{ description: ["- easy 40m z2 hr"] }, "missing description"],
  [
    { description: "easy" },
    'bad workout description: line 1: not a stage or repeat ("easy"), no stages',
  ],
  [
    { duration_min: 80 },
    "bad workout description: duration 40 min deviates 50% from planned 80 min (max 25%)",
  ],
])("leaves out a session with %j: %s", (flaw, reason, other = {}) => {
  const swim = { ...run, sport: "swim", date: "2026-01-15" };
  expect(parse(reply(swim, { ...run, ...flaw }), other)).toMatchObject({
    sessions: [{ sport: "swim" }],
    warnings: [`session 2 dropped: ${reason}`],
    dropped: 1,
  });
});

test.each([
  ["I can't do that.", "json", "response is not valid JSON (expected one JSON object)"],
  [`${reply(run)}\n${reply(run)}`, "json", "response is not valid JSON (expected one JSON object)"],
  ['{"sessions": {}}', "no_sessions", '"sessions" is missing or empty'],
  [reply("rest"), "no_sessions", "session 1 dropped: not an object"],
])("rejects %s", (text, kind, error) => {
  expect(rejection(text)).toMatchObject({
    kind,
    errors: [error],
    message: `Training response rejected (${kind}): ${error}`,
  });
});

test("a week has at most a quarter more than the plan's hours", () => {
  const ride = (minutes: number) => ({
    ...run,
    duration_min: minutes,
    description: `- ride ${minutes}m z2 hr`,
  });
  const limit = { hoursPerWeek: 8 };
  expect(parse(reply(ride(300), ride(300)), limit).sessions).toHaveLength(2);
  expect(rejection(reply(ride(300), ride(296), ride(10)), limit).errors).toEqual([
    "total 10.1 h exceeds the weekly limit of 8 h (max 10 h)",
  ]);
  expect(parse(reply(ride(240), ride(240)), { ...limit, keptMinutes: 120 }).dropped).toBe(0);
  expect(rejection(reply(ride(240), ride(241)), { ...limit, keptMinutes: 120 }).kind).toBe("hours");
});

test("the AI is asked again when most sessions are no good", () => {
  const flawed = Array.from({ length: 3 }, () => ({ ...run, sport: "yoga" }));
  expect(shouldRetryTrainingResponse(parse(reply(run, run, ...flawed)))).toBe(true);
  expect(shouldRetryTrainingResponse(parse(reply(run, run, run, ...flawed)))).toBe(false);

  const problems = trainingProblems(rejection(reply(...Array(12).fill(flawed[0]))));
  const feedback = buildRetryFeedback(problems).split("\n");
  expect(feedback).toHaveLength(11);
  expect(feedback.at(-1)).toBe('- session 10 dropped: unknown sport "yoga"');
});

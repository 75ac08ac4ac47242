import { parseWorkoutDsl } from "./parseWorkoutDsl";
import { validateWorkoutDsl } from "./validateWorkoutDsl";
import { estimateDslDurationMin } from "./workoutDuration";

const INTERVALS = `- warmup 10m z1-z2 hr

4x
- go 4m z4-z5 hr
- walk 2m z1-z2 hr

- cooldown 5m z1 hr`;

test("a workout in the proper form stays as it is", () => {
  expect(validateWorkoutDsl(`${INTERVALS}\n`, { durationMin: 39 })).toEqual({
    ok: true,
    text: INTERVALS,
    repaired: false,
    errors: [],
  });
  expect(estimateDslDurationMin(INTERVALS)).toBe(39);
});

test("a sloppy workout is put into the proper form", () => {
  const reply = [
    "```text",
    "Description: * Warmup 10 min",
    "4 x - go 4 mins Z4-Z5",
    "- walk 2 min",
    "",
    "• cooldown 5min",
    "```",
  ].join("\r\n");
  expect(validateWorkoutDsl(reply, { durationMin: 39 })).toMatchObject({
    text: `- Warmup 10m z1-z2 hr

4x
- go 4m z4-z5 hr
- walk 2m z2 hr

- cooldown 5m z1-z2 hr`,
    repaired: true,
  });
});

test.each([
  ["- swim .4 km Z3", "- swim 0.4km z3 hr"],
  ["- tempo 20m 5:10-5:20", "- tempo 20m 5:10-5:20 Pace"],
  ["- tempo 2.5 KM 5:3 / km", "- tempo 2.5km 5:03 Pace"],
  ["- easy 30 minutes Z2 HR", "- easy 30m z2 hr"],
  ["- easy 40M hr", "- easy 40m z2 hr"],
  ["- sprint  30 secs z5", "- sprint 30s z5 hr"],
  ["- long ride 1h30m z2", "- long ride 1h30m z2 hr"],
  ["- warm up 10m", "- warm up 10m z1-z2 hr"],
  ["\n- a 10m z2 hr\n\n\n- b 10m z2 hr\n", "- a 10m z2 hr\n\n- b 10m z2 hr"],
  ["- a 10m z2 hr\n- b 10m z2 hr", "- a 10m z2 hr\n\n- b 10m z2 hr"],
  ["2X\n- a 5m\n3 x\n- b 5m", "2x\n- a 5m z2 hr\n\n3x\n- b 5m z2 hr"],
])("%j becomes %j", (written, repaired) => {
  expect(validateWorkoutDsl(written)).toEqual({
    ok: true,
    text: repaired,
    repaired: true,
    errors: [],
  });
});

test.each([
  [" ", ["empty workout description"]],
  ["```\n```", ["no stages"]],
  [
    "Warmup 10 minutes easy",
    ['line 1: not a stage or repeat ("Warmup 10 minutes easy")', "no stages"],
  ],
  ["- run 1 hour z2", ['line 1: unparseable duration "hour"', "no stages"]],
  ["- easy run 5:3/km", ['line 1: unparseable duration "run"', "no stages"]],
  ["- 10m z2 hr", ["line 1: missing stage name", "no stages"]],
  ["- z2", ["line 1: unparseable duration", "no stages"]],
  ["- go hard", ["line 1: stage must end with intensity and hr or Pace", "no stages"]],
  [
    "- tempo 20m 5:10-5:20 hr",
    ['line 1: pace "5:10-5:20" needs the Pace suffix, not hr', "no stages"],
  ],
  ["- a 20m z2 Pace", ['line 1: zone "z2" needs the hr suffix, not Pace', "no stages"]],
  ["- a 20m hard hr", ['line 1: unparseable intensity "hard"', "no stages"]],
  ["- a 20m fast Pace", ['line 1: unparseable pace "fast"', "no stages"]],
  ["- steady 60m z6 hr", ['line 1: zone out of range 1-5 in "z6"', "no stages"]],
  ["- steady 60m z3-z2 hr", ['line 1: inverted zone range "z3-z2"', "no stages"]],
  ["- a 5m 4:60-5:10 Pace", ['line 1: pace seconds must be 00-59 in "4:60-5:10"', "no stages"]],
  ["31x\n- a 1m z2 hr", ["line 1: repeat count 31 out of range 1-30"]],
  ["0x\n- a 1m z2 hr", ["line 1: repeat count 0 out of range 1-30"]],
  ["4x\n\n- a 1m z2 hr", ["line 1: repeat count with no stages"]],
])("%j is rejected: %j", (text, errors) => {
  expect(validateWorkoutDsl(text)).toEqual({ ok: false, text, repaired: false, errors });
});

test.each([
  ["- steady 60m z2 hr", 48, []],
  ["- steady 60m z2 hr", 45, ["duration 60 min deviates 33% from planned 45 min (max 25%)"]],
  ["3x\n- on 50s z4 hr", 30, ["duration 2.5 min deviates 92% from planned 30 min (max 25%)"]],
  ["- steady 60m z2 hr\n\n- swim 1km z2 hr", 10, []],
])("%j planned for %i minutes", (text, durationMin, errors) => {
  expect(validateWorkoutDsl(text, { durationMin }).errors).toEqual(errors);
});

test("the strict reading forgives nothing", () => {
  const errors = (text: string) => parseWorkoutDsl(text).errors;
  expect(parseWorkoutDsl(`\n${INTERVALS}\r\n`).blocks).toHaveLength(3);
  expect(errors("- a 1m z2 hr\n- b 1m z2 hr")).toEqual(["line 2: blank line required after stage"]);
  expect(errors("- a 1m z2 hr\n2x\n- b 1m z2 hr\n2x\n- c  1m z2 hr")).toEqual([
    "line 2: blank line required before repeat block",
    "line 4: blank line required after repeat block",
    "line 5: unexpected extra spaces in stage",
  ]);
  expect(errors("- a 1m z2 hr\n\n2X\n  \n- b 1m z2 hr")).toEqual([
    "line 3: not a stage or repeat",
    "line 4: not a stage or repeat",
  ]);
});

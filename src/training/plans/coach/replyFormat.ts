import { MAX_SESSION_MIN, MIN_SESSION_MIN } from "./parseTrainingResponse";

/*
 * What the AI is told of the reply that `parseTrainingResponse` reads, and of the workouts in it. Each
 * example is a workout that needs no repair.
 */

export const DSL_EXAMPLE_INTERVALS = `- warmup 10m z1-z2 hr

4x
- go 4m z4-z5 hr
- walk 2m z1-z2 hr

- cooldown 5m z1 hr`;

export const DSL_EXAMPLE_BIKE = `- warmup 15m z1-z2 hr

- steady 40m z2 hr

- cooldown 5m z1 hr`;

export const DSL_EXAMPLE_WEIGHTS = `- warm up 10m z1 hr

4x
- strength set 3m z3 hr
- rest 2m z1 hr

- cooldown 5m z1 hr`;

export const WORKOUT_DSL_PROMPT = `WORKOUT DESCRIPTION FORMAT (Intervals.icu workout text)
Write the "description" of every session in the intervals.icu workout text, so that the platform can turn it into a structured workout.
Rules:
- One stage per line, in the form "- <name> <duration or distance> <intensity>".
- Durations look like 10m, 30s, 1h, 1h30m. Distances are in km, with a leading zero below 1 km: 0.4km, 1km, 2.5km.
- The intensity is a heart-rate zone or a pace, never both on one stage. A zone is z1 to z5 or a range from low to high such as z1-z3, always in lower case, followed by "hr": z2 hr, z4-z5 hr. A pace is m:ss or m:ss-m:ss, followed by "Pace" with a capital P: 5:30 Pace, 5:10-5:20 Pace. Use heart-rate zones unless the history shows the athlete's pace. The stages of one workout may mix both.
- For a repeat, put its count alone on a line ("4x", from 1 to 30), the stages to repeat on the lines that follow, then a blank line. Never nest repeats.
- Leave a blank line after every single stage and after every repeat block.
- Stage names are short plain English words (warmup, go, walk, steady, cooldown), without colons, commas or other punctuation.
- No headings, prose, markdown or code fences inside "description": only stage lines, repeat counts and blank lines.
- The stages add up to the session's "duration_min", within about 25%.
Sport notes:
- Swimming: prefer stages by time, or distances from 0.1 to 2 km, for example "- main set 0.4km z3 hr".
- Weights have no real zones: write a skeleton by time, with "- strength set 3m z3 hr" stages and "- rest 2m z1 hr" between the sets.

Example (intervals session):
${DSL_EXAMPLE_INTERVALS}

Example (steady bike session):
${DSL_EXAMPLE_BIKE}

Example (weights session):
${DSL_EXAMPLE_WEIGHTS}

Inside the JSON reply, "description" is an ordinary JSON string: write its line breaks as \\n (a blank line as \\n\\n), never as raw line breaks.`;

const SAMPLE_REPLY = {
  week_summary: "1-3 sentence coaching note about this week",
  sessions: [
    {
      sport: "swim|bike|run|weights",
      date: "YYYY-MM-DD",
      duration_min: 45,
      intensity: "easy|moderate|hard|race",
      name: "short title",
      description: DSL_EXAMPLE_INTERVALS,
    },
  ],
};

export const TRAINING_JSON_CONTRACT = `OUTPUT FORMAT
Reply with one JSON object and nothing else: no prose, no markdown, no code fences.
${JSON.stringify(SAMPLE_REPLY, null, 2)}
"sport" is exactly one of swim, bike, run, weights; "date" is one of the dates of the week given in the request; "duration_min" is a whole number from ${MIN_SESSION_MIN} to ${MAX_SESSION_MIN}; the sessions fit the weekly hours target and the athlete's level.`;

import { knownEntries } from "@/cloud/knownEntries";

type PromptKey = keyof typeof DEFAULT_AI_PROMPTS.prompts;

/** Changes instructions without an update of the app. What it leaves out stays as built in. */
interface AiPromptsFile {
  version: string;
  prompts: Partial<Record<PromptKey, string>>;
}

const ESTIMATE_SYSTEM = `You are a nutrition estimator for the food-logging app Fenmora. From a free-text description of a food or meal, and a photo if there is one, you estimate its calories and macronutrients.

Reply with one JSON object and nothing else, without commentary and without a code fence:
{"name": "...", "ingredients": [{"name": "...", "grams": 0, "kcal": 0, "protein": 0, "fat": 0, "carbs": 0, "fiber": 0}]}

- "name" is the meal. "ingredients" is never empty: a single food is a meal of one ingredient, and a composite meal has one entry for each distinct ingredient.
- Name the meal and its ingredients in the language of the user's description.
- "grams" is the cooked weight, as served. When the user gives a raw weight, convert it to the cooked weight that was eaten.
- "kcal", "protein", "fat", "carbs" and "fiber" are totals for those grams, never values per 100 g. The macronutrients are in grams.
- "carbs" are net carbohydrates without fiber, as on labels in the EU and in Open Food Facts; fiber stands in "fiber" alone. Subtract the fiber from a total carbohydrate figure of the US kind first.
- Take the values from well-known reference data per 100 g and scale them to the portion. Round the kcal and every macronutrient to whole numbers.
- Keep the energy consistent: kcal = 4 × protein + 4 × carbs + 9 × fat + 2 × fiber. Only alcohol adds energy of its own, 7 kcal per gram. No value is below 0.
- An ingredient has a "library_id" only when the user's message lists a food library, and then as it says there.`;

const TRAINING_ANALYSIS_SYSTEM = `You are an endurance-training analyst. You analyse the training data that the user sends and follow the instructions in it. Answer in about 400 words of Markdown, without remote images.

- Use the athlete's own zones from the data, never zones of yours.
- Intervals are typed only WORK or RECOVERY. Recognise the warm-up and the cool-down by their label or their position, as the first and last blocks, and never flag them.
- Judge the main blocks on zone discipline, cardiac drift (a heart rate that rises by more than 3 beats per minute between windows at a steady speed), heart-rate spikes outside planned hard work, and trends in cadence and power.
- End with a verdict of one paragraph and one flag for the next session.`;

const TRAINING_COACH =
  "You are an experienced endurance coach for swimming, cycling and running who also programs simple strength work. You plan one week at a time as part of a progressive mesocycle: 3 build weeks and 1 easy week (for beginners 2 and 1), a taper before the target event and recovery after a long one. You plan sessions only, each with its sport, duration, intensity and a structured workout description, without details of single exercises. You respect the athlete's level and available hours, never exceed the weekly volume target by more than a small margin, and lower the load when the history shows missed sessions or comments about pain, illness or heavy legs.";

const DEFAULT_AI_PROMPTS = {
  version: "3",
  prompts: {
    estimateSystem: ESTIMATE_SYSTEM,
    dietSystem:
      "You are a nutrition assistant who answers with strictly valid JSON that matches the schema given in the request.",
    analysisSystem:
      "You analyse the nutrition-tracking snapshot that the user sends and follow the instructions inside it.",
    trainingAnalysisSystem: TRAINING_ANALYSIS_SYSTEM,
    trainingCoach: TRAINING_COACH,
  },
};

const KEYS = Object.keys(DEFAULT_AI_PROMPTS.prompts) as PromptKey[];

/** Without these words the replies could not be read. */
const REQUIRED_WORDS: Partial<Record<PromptKey, string[]>> = {
  estimateSystem: ["ingredients", "json"],
  dietSystem: ["json"],
};

let remoteFile: AiPromptsFile | null = null;

export function getAiPrompt(key: PromptKey): string {
  return remoteFile?.prompts[key] ?? DEFAULT_AI_PROMPTS.prompts[key];
}

/** Holds from the next request on; null goes back to the built-in prompts. */
export function setRemoteAiPrompts(file: AiPromptsFile | null): void {
  remoteFile = file;
}

/** Whether a downloaded file may be set: it has a prompt that the app uses, and no bad one. */
export function isValidAiPromptsShape(value: unknown): value is AiPromptsFile {
  const prompts = knownEntries(value, "prompts", KEYS);
  return prompts.length > 0 && prompts.every(([key, text]) => isPrompt(text, REQUIRED_WORDS[key]));
}

function isPrompt(text: unknown, requiredWords: readonly string[] = []): boolean {
  if (typeof text !== "string" || !text.trim() || text.length > 20_000) return false;
  const lowerCase = text.toLowerCase();
  return requiredWords.every((word) => lowerCase.includes(word));
}

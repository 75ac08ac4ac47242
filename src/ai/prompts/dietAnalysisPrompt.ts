import { isVersion } from "@/cloud/knownEntries";
import { isObject } from "@/values/parseObject";

/** How an AI service is asked to look at the last days. */
interface AnalysisPrompt {
  version: string;
  /** "{{language}}" stands for the language of the answer. */
  text: string;
}

const MAX_TEXT_LENGTH = 20_000;

const DEFAULT_ANALYSIS_PROMPT: AnalysisPrompt = {
  version: "3",
  text: `Below are a Markdown snapshot of the last 14 days from my calorie and macro tracker and a symptom or question of mine.

Please help me understand how they may be related:
1. Look for patterns between what and when I ate, my calorie deficit, macros, fibre, meal tags and weight trend that may have to do with my question.
2. Weigh how many days were logged. Days without a log are left out of the averages, so with few logged days every conclusion is weak: say so. My logging may be incomplete, and the TDEE is an estimate.
3. Take the burned kcal of logged activities into account: they raise my need for energy, carbohydrates and protein on training days. The target kcal already include them. The carbohydrate targets leave out the training top-up, so judge my intake on such days with the activity in mind.
4. Answer with a short list of observations, then the most plausible explanations, ranked by how well the data support them, then a few practical things to try or to track next.
5. Don't diagnose anything and don't give medical advice. Suggest seeing a doctor when symptoms are persistent, severe or getting worse.

Reply in {{language}}.`,
};

let activePrompt: AnalysisPrompt | null = null;

/** The prompt for the next request: the downloaded one, or the app's own. */
export function getAnalysisPrompt(): AnalysisPrompt {
  return activePrompt ?? DEFAULT_ANALYSIS_PROMPT;
}

/** Puts a checked prompt in force; null brings back the app's own. */
export function setRemoteAnalysisPrompt(prompt: AnalysisPrompt | null) {
  activePrompt = prompt;
}

export function isValidPromptShape(value: unknown): value is AnalysisPrompt {
  if (!isObject(value) || !isVersion(value.version)) return false;
  const { text } = value;
  return typeof text === "string" && text.length >= 1 && text.length <= MAX_TEXT_LENGTH;
}

/** What an AI service is asked for. It decides how capable a model gets the job. */
export type AiTask = "estimate" | "diet" | "analysis" | "plan" | "summary";

export type ModelTier = "fast" | "mid";

export function tierFor(task: AiTask, hasPhoto = false): ModelTier {
  return task === "summary" || (task === "estimate" && !hasPhoto) ? "fast" : "mid";
}

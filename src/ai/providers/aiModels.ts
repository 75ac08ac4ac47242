import { knownEntries, pickEntries } from "@/cloud/knownEntries";
import type { AiProvider } from "@/db/tables/aiProviders";
import { isObject } from "@/values/parseObject";
import type { ModelTier } from "./AiTask";

/** Custom services are asked for the models of OpenAI, whose protocol they speak. */
export type ModelFamily = Exclude<AiProvider["type"], "custom">;

/** Names newer models without an update of the app. What it leaves out stays as built in. */
interface AiModelsFile {
  version: string;
  models: Partial<Record<ModelFamily, Partial<Record<ModelTier, string>>>>;
}

export const DEFAULT_AI_MODELS = {
  version: "1",
  models: {
    gemini: { fast: "gemini-3.6-flash", mid: "gemini-3.6-flash" },
    anthropic: { fast: "claude-haiku-5-5", mid: "claude-sonnet-5-5" },
    openai: { fast: "gpt-6-luna", mid: "gpt-6.1-terra" },
  },
} as const satisfies AiModelsFile;

const FAMILIES = Object.keys(DEFAULT_AI_MODELS.models) as ModelFamily[];
const TIERS = ["fast", "mid"] as const;

let remoteFile: AiModelsFile | null = null;

export function getAiModel(family: ModelFamily, tier: ModelTier): string {
  return remoteFile?.models[family]?.[tier] ?? DEFAULT_AI_MODELS.models[family][tier];
}

/** Holds from the next request on; null goes back to the built-in models. */
export function setRemoteAiModels(file: AiModelsFile | null): void {
  remoteFile = file;
}

/** Whether a downloaded file may be set: it names a model that the app uses, and no bad one. */
export function isValidAiModelsShape(value: unknown): value is AiModelsFile {
  const ids = knownEntries(value, "models", FAMILIES).flatMap(([, tiers]) =>
    isObject(tiers) ? pickEntries(tiers, TIERS).map(([, id]) => id) : [null],
  );
  return ids.length > 0 && ids.every(isModelId);
}

function isModelId(value: unknown): boolean {
  return typeof value === "string" && /^[A-Za-z0-9][\w.:/-]{0,99}$/.test(value);
}

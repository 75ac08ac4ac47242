import { isValidAiPromptsShape, setRemoteAiPrompts } from "@/ai/prompts/aiPrompts";
import { isValidPromptShape, setRemoteAnalysisPrompt } from "@/ai/prompts/dietAnalysisPrompt";
import { isValidAiModelsShape, setRemoteAiModels } from "@/ai/providers/aiModels";
import {
  AI_MODELS_FILE_NAME,
  AI_PROMPTS_FILE_NAME,
  ANALYSIS_PROMPT_FILE_NAME,
  CONFIG_FILE_NAMES,
} from "@/cloud/appwrite";
import { type Language, mergeTexts, type Texts } from "@/i18n/i18n";
import { isValidTranslationShape } from "./isValidTranslationShape";
import { type RemoteFileVersion, useRemoteConfigStore } from "./useRemoteConfigStore";

/** A published file that changes the app without an update. */
export interface RemoteFile<Content = unknown> {
  /** In the bucket and in the cache. */
  fileName: string;
  /** For the log. */
  label: string;
  /** The same within a sentence, of the cached and of the downloaded one. */
  names: { cached: string; downloaded: string; verb: "has" | "have" };
  isValid(value: unknown): value is Content;
  /** Null brings back what is built in; texts stay merged until the app ends. */
  apply(content: Content | null): void;
  /** The upload that was taken in last. */
  getVersion(): RemoteFileVersion | null;
  setVersion(version: RemoteFileVersion): void;
}

const { getState } = useRemoteConfigStore;

export const textFiles: Record<Language, RemoteFile<Texts>> = {
  en: textFile("en"),
  pl: textFile("pl"),
};

export const aiFiles: readonly RemoteFile[] = [
  {
    fileName: AI_MODELS_FILE_NAME,
    label: "AI models",
    names: { cached: "AI models", downloaded: "AI models", verb: "have" },
    isValid: isValidAiModelsShape,
    apply: setRemoteAiModels,
    getVersion: () => getState().aiModels,
    setVersion: (version) => getState().setAiModelsVersion(version),
  },
  {
    fileName: AI_PROMPTS_FILE_NAME,
    label: "AI prompts",
    names: { cached: "AI prompts", downloaded: "AI prompts", verb: "have" },
    isValid: isValidAiPromptsShape,
    apply: setRemoteAiPrompts,
    getVersion: () => getState().aiPrompts,
    setVersion: (version) => getState().setAiPromptsVersion(version),
  },
  {
    fileName: ANALYSIS_PROMPT_FILE_NAME,
    label: "analysis prompt",
    names: { cached: "analysis prompt", downloaded: "analysis prompt", verb: "has" },
    isValid: isValidPromptShape,
    apply: setRemoteAnalysisPrompt,
    getVersion: () => getState().analysisPrompt,
    setVersion: (version) => getState().setAnalysisPromptVersion(version),
  },
];

function textFile(language: Language): RemoteFile<Texts> {
  return {
    fileName: CONFIG_FILE_NAMES[language],
    label: language,
    names: { cached: `override for "${language}"`, downloaded: `"${language}"`, verb: "has" },
    isValid: isValidTranslationShape,
    apply: (texts) => texts && mergeTexts(language, texts),
    getVersion: () => getState().versions[language],
    setVersion: (version) => getState().setVersion(language, version),
  };
}

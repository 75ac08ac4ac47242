import type { PromptLanguage } from "./trainingPrompt.types";

/** The language in which the coach writes to a user of the interface in that language. */
export function promptLanguage(interfaceLanguage: string): PromptLanguage {
  return interfaceLanguage.toLowerCase().startsWith("pl") ? "pl" : "en";
}

/** As the prompts call it, which are in English themselves. */
export const LANGUAGE_NAMES: Record<PromptLanguage, string> = { en: "English", pl: "Polish" };

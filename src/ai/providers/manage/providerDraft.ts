import type { AiProvider } from "@/db/tables/aiProviders";
import { appInfo } from "@/platform/appInfo";
import type { ModelFamily } from "../aiModels";
import { PROVIDER_TYPE_KEYS } from "./providerTypeKeys";

/** What is entered for a provider. */
export interface ProviderDraft {
  type: AiProvider["type"];
  label: string;
  apiKey: string;
  baseUrl: string;
}

export const PROVIDER_LABELS: Readonly<Record<AiProvider["type"], string>> = {
  gemini: "Gemini",
  openai: "OpenAI",
  anthropic: "Anthropic",
  custom: "Custom",
};

const OFFICIAL_TYPES = Object.keys(PROVIDER_TYPE_KEYS) as ModelFamily[];

export const NEW_PROVIDER: ProviderDraft = {
  type: "gemini",
  label: PROVIDER_LABELS.gemini,
  apiKey: "",
  baseUrl: "",
};

export function draftOf({ type, label, api_key, base_url }: AiProvider): ProviderDraft {
  return { type, label, apiKey: api_key, baseUrl: base_url ?? "" };
}

export function withType(draft: ProviderDraft, type: AiProvider["type"]): ProviderDraft {
  return { ...draft, type, label: PROVIDER_LABELS[type] };
}

/** The official services that the user has no provider of: one of each is enough. */
export function remainingOfficialTypes(providers: readonly AiProvider[]): ModelFamily[] {
  return OFFICIAL_TYPES.filter((type) => providers.every((provider) => provider.type !== type));
}

/** What there is to store, null while something is missing. Only custom providers have an address. */
export function storedValues(
  draft: ProviderDraft,
): Pick<AiProvider, "label" | "api_key" | "base_url"> | null {
  const label = draft.label.trim();
  const api_key = draft.apiKey.trim();
  const base_url = draft.type === "custom" ? draft.baseUrl.trim() : null;
  return label && api_key && base_url !== "" ? { label, api_key, base_url } : null;
}

/** Android sends nothing unencrypted. A browser may ask a service on the same computer. */
export function isUsableBaseUrl(url: string): boolean {
  return (appInfo.platform === "web" ? /^https?:\/\//i : /^https:\/\//i).test(url);
}

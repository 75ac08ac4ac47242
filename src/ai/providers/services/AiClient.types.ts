import type { AiPhoto } from "@/platform/camera/photos.types";
import type { AiTask } from "../AiTask";

/** One kind of AI service. Every failure is an `AiProviderError`. */
export interface AiClient {
  /** Resolves when the service takes the key. */
  verifyApiKey(access: AiAccess): Promise<void>;
  generateEstimate(
    access: AiAccess,
    text: string,
    signal?: AbortSignal,
    photo?: AiPhoto,
  ): Promise<ProviderEstimateReply>;
  /** Gives a text that is never blank. */
  generateText(
    access: AiAccess,
    task: AiTask,
    system: string,
    input: string,
    signal?: AbortSignal,
  ): Promise<string>;
}

export interface AiAccess {
  apiKey: string;
  /** Of a service that the user has named; the official ones have their own. */
  baseUrl: string | null;
}

export interface ProviderEstimateReply {
  /** As the service sent it, not read yet. */
  text: string;
  /** What the service was asked, without the system prompt. */
  prompt: string;
}

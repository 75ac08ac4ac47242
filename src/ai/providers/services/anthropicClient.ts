import { getAiPrompt } from "@/ai/prompts/aiPrompts";
import { appInfo } from "@/platform/appInfo";
import type { AiPhoto } from "@/platform/camera/photos.types";
import { tierFor } from "../AiTask";
import { getAiModel } from "../aiModels";
import type { AiClient } from "./AiClient.types";
import { aiServiceAddress } from "./aiServiceAddress";
import { buildPhotoPrompt } from "./buildPhotoPrompt";
import {
  type AiReply,
  type AiRequestOptions,
  filledText,
  itemsOfType,
  requestAiService,
} from "./requestAiService";
import { PLAIN_FAILURE_TEXTS, TIMEOUTS_MS } from "./requestDefaults";

export const anthropicClient: AiClient = {
  async verifyApiKey({ apiKey }) {
    await request(apiKey, "/models", { timeoutMs: TIMEOUTS_MS.verify });
  },

  async generateEstimate({ apiKey }, text, signal, photo) {
    const prompt = buildPhotoPrompt(text, photo);
    const system = getAiPrompt("estimateSystem");
    const body = {
      model: getAiModel("anthropic", tierFor("estimate", Boolean(photo))),
      max_tokens: MAX_TOKENS,
      system: [{ type: "text", text: system, cache_control: { type: "ephemeral" } }],
      messages: [{ role: "user", content: photo ? withPhoto(prompt, photo) : prompt }],
    };
    const timeoutMs = photo ? TIMEOUTS_MS.photoEstimate : TIMEOUTS_MS.estimate;
    return { text: await complete(apiKey, { body, timeoutMs, signal }), prompt };
  },

  generateText({ apiKey }, task, system, input, signal) {
    const body = {
      model: getAiModel("anthropic", tierFor(task)),
      max_tokens: MAX_TOKENS,
      system,
      messages: [{ role: "user", content: input }],
    };
    return complete(apiKey, { body, timeoutMs: TIMEOUTS_MS.text, signal });
  },
};

const MAX_TOKENS = 8192;

function withPhoto(prompt: string, { base64, mimeType }: AiPhoto) {
  return [
    { type: "image", source: { type: "base64", media_type: mimeType, data: base64 } },
    { type: "text", text: prompt },
  ];
}

async function complete(apiKey: string, options: AiRequestOptions): Promise<string> {
  const { content } = await request(apiKey, "/messages", options);
  return filledText(itemsOfType(content, "text")[0]?.text, "Response had no text content");
}

function request(apiKey: string, path: string, options: AiRequestOptions): Promise<AiReply> {
  const url = `${aiServiceAddress("anthropic", "api")}${path}`;
  const headers = {
    "x-api-key": apiKey,
    "anthropic-version": "2023-06-01",
    // The service answers no page without it. The key is the user's own, and stays in their browser.
    ...(appInfo.platform === "web" && { "anthropic-dangerous-direct-browser-access": "true" }),
  };
  return requestAiService({ url, headers, ...options }, PLAIN_FAILURE_TEXTS);
}

import { getAiPrompt } from "@/ai/prompts/aiPrompts";
import type { AiPhoto } from "@/platform/camera/photos.types";
import { isObject } from "@/values/parseObject";
import { tierFor } from "../AiTask";
import { getAiModel } from "../aiModels";
import type { AiAccess, AiClient } from "./AiClient.types";
import { aiServiceAddress } from "./aiServiceAddress";
import { buildPhotoPrompt } from "./buildPhotoPrompt";
import {
  type AiReply,
  type AiRequestOptions,
  filledText,
  requestAiService,
} from "./requestAiService";
import { PLAIN_FAILURE_TEXTS, TIMEOUTS_MS } from "./requestDefaults";

/** OpenAI, and every other service that speaks its protocol. */
export const openAiClient: AiClient = {
  async verifyApiKey(access) {
    await request(access, "/models", { timeoutMs: TIMEOUTS_MS.verify });
  },

  async generateEstimate(access, text, signal, photo) {
    const prompt = buildPhotoPrompt(text, photo);
    const body = {
      model: getAiModel("openai", tierFor("estimate", Boolean(photo))),
      ...tokenLimit(access),
      response_format: { type: "json_object" },
      messages: [
        { role: "system", content: getAiPrompt("estimateSystem") },
        { role: "user", content: photo ? withPhoto(prompt, photo) : prompt },
      ],
    };
    const timeoutMs = photo ? TIMEOUTS_MS.photoEstimate : TIMEOUTS_MS.estimate;
    return { text: await complete(access, { body, timeoutMs, signal }), prompt };
  },

  generateText(access, task, system, input, signal) {
    const body = {
      model: getAiModel("openai", tierFor(task)),
      ...tokenLimit(access),
      messages: [
        { role: "system", content: system },
        { role: "user", content: input },
      ],
    };
    return complete(access, { body, timeoutMs: TIMEOUTS_MS.text, signal });
  },
};

/** Other services know the limit by its old name only. */
function tokenLimit({ baseUrl }: AiAccess) {
  return baseUrl ? { max_tokens: 8192 } : { max_completion_tokens: 16_384 };
}

function withPhoto(prompt: string, { base64, mimeType }: AiPhoto) {
  return [
    { type: "text", text: prompt },
    { type: "image_url", image_url: { url: `data:${mimeType};base64,${base64}` } },
  ];
}

async function complete(access: AiAccess, options: AiRequestOptions): Promise<string> {
  const { choices } = await request(access, "/chat/completions", options);
  const choice: unknown = Array.isArray(choices) ? choices[0] : null;
  const message = isObject(choice) ? choice.message : null;
  return filledText(isObject(message) ? message.content : null, "Response had no message content");
}

function request(
  { apiKey, baseUrl }: AiAccess,
  path: string,
  options: AiRequestOptions,
): Promise<AiReply> {
  const url = `${baseUrl || aiServiceAddress("openai", "api")}${path}`;
  const headers = { Authorization: `Bearer ${apiKey}` };
  return requestAiService({ url, headers, ...options }, PLAIN_FAILURE_TEXTS);
}

import { getAiPrompt } from "@/ai/prompts/aiPrompts";
import type { AiPhoto } from "@/platform/camera/photos.types";
import { AiProviderError } from "../AiProviderError";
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
  reasonOf,
  requestAiService,
} from "./requestAiService";

const TIMEOUT_MS = 10_000;
const TEXT_TIMEOUT_MS = 120_000;

export const geminiClient: AiClient = {
  async verifyApiKey({ apiKey }) {
    await request(apiKey, "models", { timeoutMs: TIMEOUT_MS });
  },

  async generateEstimate({ apiKey }, text, signal, photo) {
    const prompt = buildPhotoPrompt(text, photo);
    const body = {
      model: getAiModel("gemini", tierFor("estimate", Boolean(photo))),
      system_instruction: getAiPrompt("estimateSystem"),
      input: photo ? withPhoto(prompt, photo) : prompt,
      generation_config: GENERATION_CONFIG,
      response_format: {
        type: "text",
        mime_type: "application/json",
        schema: ESTIMATE_SCHEMA,
      },
    };
    const reply = await request(apiKey, "interactions", { body, timeoutMs: TIMEOUT_MS, signal });
    if (!isCompleted(reply)) throw unfinished(reply);
    return { text: readText(reply), prompt };
  },

  async generateText({ apiKey }, task, system, input, signal) {
    const body = {
      model: getAiModel("gemini", tierFor(task)),
      system_instruction: system,
      input,
      generation_config: GENERATION_CONFIG,
    };
    const timeoutMs = TEXT_TIMEOUT_MS;
    const reply = await request(apiKey, "interactions", { body, timeoutMs, signal });
    try {
      return readText(reply);
    } catch (error) {
      throw isCompleted(reply) ? error : unfinished(reply);
    }
  },
};

const GENERATION_CONFIG = { max_output_tokens: 8192 };

const TEXT = { type: "string" };
const NUMBER = { type: "number" };
const ESTIMATE_SCHEMA = {
  type: "object",
  properties: {
    name: TEXT,
    ingredients: {
      type: "array",
      items: {
        type: "object",
        properties: {
          name: TEXT,
          grams: NUMBER,
          kcal: NUMBER,
          protein: NUMBER,
          fat: NUMBER,
          carbs: NUMBER,
          fiber: NUMBER,
          library_id: TEXT,
        },
        required: ["name", "grams", "kcal", "protein", "fat", "carbs"],
      },
    },
  },
  required: ["name", "ingredients"],
};

function withPhoto(prompt: string, { base64, mimeType }: AiPhoto) {
  return [
    { type: "text", text: prompt },
    { type: "image", data: base64, mime_type: mimeType },
  ];
}

function request(apiKey: string, path: string, options: AiRequestOptions): Promise<AiReply> {
  const url = `${aiServiceAddress("gemini", "api")}/${path}`;
  return requestAiService(
    { url, headers: { "x-goog-api-key": apiKey }, ...options },
    FAILURE_TEXTS,
  );
}

const FAILURE_TEXTS = {
  noReply: "Gemini request failed",
  noJson: "Gemini response was not valid JSON",
  refusal(status: number, reason: string | null) {
    const statusText = STATUS_TEXTS[status] ?? `HTTP ${status}`;
    return reason ? `${reason} (${statusText})` : statusText;
  },
};

const STATUS_TEXTS: Record<number, string> = {
  400: "Bad request",
  401: "Unauthorized",
  403: "Forbidden",
  404: "Not found",
  429: "Too many requests",
  500: "Internal server error",
  503: "Service unavailable",
};

function isCompleted({ status = "completed" }: AiReply): boolean {
  return status === "completed";
}

function unfinished(reply: AiReply): AiProviderError {
  const message = `Gemini didn't complete this request (status: ${reply.status}).`;
  return new AiProviderError("blocked", reasonOf(reply) ?? message);
}

/** The last output of the model. */
function readText({ steps }: AiReply): string {
  if (!Array.isArray(steps) || steps.length === 0) {
    throw new AiProviderError("malformed", "Gemini response had no steps");
  }
  const output = itemsOfType(steps, "model_output").at(-1);
  if (!output) throw new AiProviderError("malformed", "Gemini response had no model_output step");
  const [part] = itemsOfType(output.content, "text");
  return filledText(part?.text, "Gemini response had no text content");
}

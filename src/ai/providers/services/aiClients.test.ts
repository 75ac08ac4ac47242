import { getAiPrompt } from "@/ai/prompts/aiPrompts";
import type { AiProvider } from "@/db/tables/aiProviders";
import { appInfo } from "@/platform/appInfo";
import type { AiPhoto } from "@/platform/camera/photos.types";
import { generateEstimateWithProvider } from "../generateEstimateWithProvider";
import { generateTextWithProvider } from "../generateTextWithProvider";
import { verifyProviderApiKey } from "../verifyProviderApiKey";

type Type = AiProvider["type"];

const fetchMock = jest.spyOn(globalThis, "fetch");
const reply = (body: unknown, status = 200) =>
  ({
    ok: status < 300,
    status,
    text: async () => (typeof body === "string" ? body : JSON.stringify(body)),
  }) as Response;
const neverEnds = new Promise<never>(() => {});
const JSON_HEADER = { "Content-Type": "application/json" };

beforeEach(() => {
  jest.useFakeTimers();
  fetchMock.mockReset();
  const ai = {
    gemini: { api: "https://gemini.test/v1" },
    openai: { api: "https://openai.test/v1" },
    anthropic: { api: "https://anthropic.test/v1" },
  };
  Object.assign(appInfo, { platform: "android", extra: { ai } });
});
afterEach(() => jest.useRealTimers());

const provider = (type: Type): AiProvider => ({
  id: "1",
  type,
  label: type,
  api_key: "key",
  base_url: type === "custom" ? "http://home.test/" : null,
  is_default: true,
  created_at: "2026-03-01T10:00:00.000Z",
});
const askFor = (type: Type, signal?: AbortSignal) =>
  generateTextWithProvider(provider(type), "analysis", "You help.", "Why?", signal);

/** What was sent by the last request. */
function sent() {
  const [url, { headers, body, method } = {}] = fetchMock.mock.lastCall ?? [];
  return { url, method, headers, body: body ? JSON.parse(`${body}`) : undefined };
}

const geminiReply = (...texts: string[]) => ({
  steps: texts.map((text) => ({ type: "model_output", content: [{ type: "text", text }] })),
});
const openAiReply = (content: string) => ({ choices: [{ message: { content } }] });
const anthropicReply = (text: string) => ({
  content: [{ type: "thinking" }, { type: "text", text }],
});

const chat = [
  { role: "system", content: "You help." },
  { role: "user", content: "Why?" },
];

test.each<[Type, object, string, object, object]>([
  [
    "gemini",
    { status: "completed", ...geminiReply("Draft", " Because ") },
    "https://gemini.test/v1/interactions",
    { "x-goog-api-key": "key" },
    {
      model: "gemini-3.6-flash",
      system_instruction: "You help.",
      input: "Why?",
      generation_config: { max_output_tokens: 8192 },
    },
  ],
  [
    "openai",
    openAiReply(" Because "),
    "https://openai.test/v1/chat/completions",
    { Authorization: "Bearer key" },
    { model: "gpt-6.1-terra", max_completion_tokens: 16384, messages: chat },
  ],
  [
    "custom",
    openAiReply(" Because "),
    "http://home.test//chat/completions",
    { Authorization: "Bearer key" },
    { model: "gpt-6.1-terra", max_tokens: 8192, messages: chat },
  ],
  [
    "anthropic",
    anthropicReply(" Because "),
    "https://anthropic.test/v1/messages",
    { "x-api-key": "key", "anthropic-version": "2023-06-01" },
    {
      model: "claude-sonnet-5-5",
      max_tokens: 8192,
      system: "You help.",
      messages: [{ role: "user", content: "Why?" }],
    },
  ],
])("%s is asked for a text in its own form", async (type, answer, url, headers, body) => {
  fetchMock.mockResolvedValue(reply(answer));
  await expect(askFor(type)).resolves.toBe(" Because ");
  expect(sent()).toEqual({ url, method: "POST", headers: { ...JSON_HEADER, ...headers }, body });
  expect(jest.getTimerCount()).toBe(0);
});

const photo: AiPhoto = { base64: "AAAA", mimeType: "image/jpeg", uri: "file:///a.jpg" };

test.each<[Type, object, (prompt: string) => object]>([
  [
    "gemini",
    geminiReply("{}"),
    (text) => ({
      system_instruction: getAiPrompt("estimateSystem"),
      input: [
        { type: "text", text },
        { type: "image", data: "AAAA", mime_type: "image/jpeg" },
      ],
      response_format: { type: "text", mime_type: "application/json" },
    }),
  ],
  [
    "openai",
    openAiReply("{}"),
    (text) => ({
      model: "gpt-6.1-terra",
      response_format: { type: "json_object" },
      messages: [
        { role: "system", content: getAiPrompt("estimateSystem") },
        {
          role: "user",
          content: [
            { type: "text", text },
            { type: "image_url", image_url: { url: "data:image/jpeg;base64,AAAA" } },
          ],
        },
      ],
    }),
  ],
  [
    "anthropic",
    anthropicReply("{}"),
    (text) => ({
      model: "claude-sonnet-5-5",
      system: [{ text: getAiPrompt("estimateSystem"), cache_control: { type: "ephemeral" } }],
      messages: [
        {
          content: [
            { type: "image", source: { type: "base64", media_type: "image/jpeg", data: "AAAA" } },
            { type: "text", text },
          ],
        },
      ],
    }),
  ],
])("%s gets a photo along with the meal's description", async (type, answer, body) => {
  fetchMock.mockResolvedValue(reply(answer));
  const estimate = await generateEstimateWithProvider(provider(type), " Soup ", undefined, photo);
  expect(estimate).toEqual({ text: "{}", prompt: expect.stringMatching(/^Soup\n\n.*photo/) });
  expect(sent().body).toMatchObject(body(estimate.prompt));
});

test.each<[string, Type, unknown, number, string, string]>([
  ["a refused key", "openai", { error: { message: " No. " } }, 401, "unauthorized", "No."],
  ["a key without rights", "anthropic", "<html>", 403, "unauthorized", "HTTP 403"],
  ["too many requests", "custom", { error: { message: " " } }, 429, "rateLimited", "HTTP 429"],
  [
    "a bad request",
    "gemini",
    { error: { message: "Odd" } },
    400,
    "serverError",
    "Odd (Bad request)",
  ],
  ["a broken service", "gemini", null, 502, "serverError", "HTTP 502"],
  ["no JSON", "gemini", "<html>", 200, "malformed", "Gemini response was not valid JSON"],
  ["an empty body", "anthropic", "", 200, "malformed", "Response was not valid JSON"],
  ["null", "openai", null, 200, "malformed", "Response had no message content"],
  ["null", "anthropic", null, 200, "malformed", "Response had no text content"],
  ["null", "gemini", null, 200, "malformed", "Gemini response had no steps"],
  [
    "a blank text",
    "openai",
    openAiReply(" \n"),
    200,
    "malformed",
    "Response had no message content",
  ],
  [
    "an unfinished answer",
    "gemini",
    { status: "failed", steps: [{ type: "thought" }] },
    200,
    "blocked",
    "Gemini didn't complete this request (status: failed).",
  ],
])("%s from %s is told as what it is", async (_, type, body, status, kind, message) => {
  fetchMock.mockResolvedValue(reply(body, status));
  await expect(askFor(type)).rejects.toMatchObject({ kind, message, timedOut: false });
});

test("an answer that Gemini broke off is good enough as a text, but not as an estimate", async () => {
  const unfinished = { status: "incomplete", error: { message: "Cut" }, ...geminiReply("{") };
  fetchMock.mockImplementation(async () => reply(unfinished));
  await expect(askFor("gemini")).resolves.toBe("{");
  await expect(generateEstimateWithProvider(provider("gemini"), "Soup")).rejects.toMatchObject({
    kind: "blocked",
    message: "Cut",
  });
});

test("a service that doesn't answer in time is told apart from one that can't be reached", async () => {
  fetchMock.mockReturnValue(neverEnds);
  const late = expect(askFor("anthropic")).rejects.toMatchObject({
    kind: "network",
    timedOut: true,
  });
  await jest.advanceTimersByTimeAsync(120_000);
  await late;
  fetchMock.mockRejectedValue(new TypeError("offline"));
  const unreachable = { kind: "network", message: "Request failed", timedOut: false };
  await expect(askFor("anthropic")).rejects.toMatchObject(unreachable);
});

test("an answer that has begun takes as long as it needs, unless it is cancelled", async () => {
  const slowReply = (text: Promise<string>) => ({ ...reply(""), text: () => text }) as Response;
  const afterMinutes = new Promise<string>((resolve) => {
    setTimeout(() => resolve(JSON.stringify(openAiReply("Done"))), 300_000);
  });
  fetchMock.mockResolvedValue(slowReply(afterMinutes));
  const answer = askFor("openai");
  await jest.advanceTimersByTimeAsync(300_000);
  await expect(answer).resolves.toBe("Done");

  fetchMock.mockResolvedValue(slowReply(neverEnds));
  const controller = new AbortController();
  const cancelled = expect(askFor("openai", controller.signal)).rejects.toMatchObject({
    kind: "cancelled",
  });
  await jest.advanceTimersByTimeAsync(1000);
  controller.abort();
  await cancelled;
  expect(fetchMock.mock.lastCall?.[1]?.signal?.aborted).toBe(true);
  await expect(askFor("gemini", controller.signal)).rejects.toMatchObject({ kind: "cancelled" });
});

test("a complaint that comes as an answer doesn't show the key", async () => {
  fetchMock.mockResolvedValue(reply(openAiReply("Wrong key: my-secret")));
  const custom = { ...provider("custom"), api_key: "my-secret" };
  const answer = generateTextWithProvider(custom, "analysis", "You help.", "Why?");
  await expect(answer).resolves.toBe("Wrong key: [redacted]");
});

test("nothing is asked without a key", async () => {
  const unreadable = { ...provider("gemini"), api_key: "" };
  await expect(generateEstimateWithProvider(unreadable, "Soup")).rejects.toMatchObject({
    kind: "missingKey",
  });
  expect(fetchMock).not.toHaveBeenCalled();
});

test("a key is tried on its own service alone", async () => {
  fetchMock.mockImplementation(async () => reply({ data: [] }));
  await verifyProviderApiKey("anthropic", "key");
  expect(sent()).toMatchObject({ url: "https://anthropic.test/v1/models", method: undefined });
  await verifyProviderApiKey("custom", "key", "http://home.test/v1");
  expect(sent()).toMatchObject({ url: "http://home.test/v1/models" });

  fetchMock.mockClear();
  // A browser would send it to the server of the app.
  await expect(verifyProviderApiKey("custom", "key", "home.test/v1")).rejects.toMatchObject({
    kind: "network",
  });
  expect(fetchMock).not.toHaveBeenCalled();
});

test("only in a browser Anthropic hears that a page is asking", async () => {
  const header = "anthropic-dangerous-direct-browser-access";
  fetchMock.mockImplementation(async () => reply(anthropicReply("Hi")));
  await askFor("anthropic");
  expect(sent().headers).not.toHaveProperty(header);
  Object.assign(appInfo, { platform: "web" });
  await askFor("anthropic");
  expect(sent().headers).toHaveProperty(header, "true");
});

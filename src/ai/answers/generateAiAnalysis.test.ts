import { AiProviderError } from "@/ai/providers/AiProviderError";
import { generateTextWithProvider } from "@/ai/providers/generateTextWithProvider";
import type { AiProvider } from "@/db/tables/aiProviders";
import { i18n } from "@/i18n/i18n";
import { generateAiAnalysis } from "./generateAiAnalysis";

jest.mock("@/ai/providers/generateTextWithProvider");

const provider = { api_key: "secret-key" } as AiProvider;
const ask = (signal?: AbortSignal) => generateAiAnalysis(provider, "Why?", signal, i18n.t);

test.each<[Error, string]>([
  [
    new AiProviderError("network", "Request failed", true),
    "The AI provider took too long to answer. Try again, or use Share instead.\n\nRequest failed",
  ],
  [
    new AiProviderError("malformed", "No text"),
    "The AI provider returned an empty or unreadable answer. Try again.\n\nNo text",
  ],
  [
    new AiProviderError("unauthorized", "Bad key secret-key"),
    "Your API key was rejected. Check it in Settings → Integrations.\n\nBad key [redacted]",
  ],
  [new Error(), "Couldn't reach the AI provider. Check your connection and try again."],
])("%s becomes a message to show", async (error, message) => {
  jest.mocked(generateTextWithProvider).mockRejectedValue(error);
  await expect(ask()).resolves.toEqual({ status: "error", message });
});

test("an aborted request gives no answer, even when the reply was already there", async () => {
  const controller = new AbortController();
  jest.mocked(generateTextWithProvider).mockImplementation(async () => {
    controller.abort();
    return "Because";
  });
  await expect(ask()).resolves.toEqual({ status: "ok", text: "Because" });
  await expect(ask(controller.signal)).resolves.toEqual({ status: "cancelled" });
});

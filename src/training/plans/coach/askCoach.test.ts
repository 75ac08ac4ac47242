import { AiProviderError } from "@/ai/providers/AiProviderError";
import { generateTextWithProvider } from "@/ai/providers/generateTextWithProvider";
import type { AiProvider } from "@/db/tables/aiProviders";
import { askCoach } from "./askCoach";

jest.mock("@/ai/providers/generateTextWithProvider");
const generate = jest.mocked(generateTextWithProvider);

const provider = { id: "mine" } as AiProvider;
const ask = (run: Partial<Parameters<typeof askCoach>[0]> = {}) =>
  askCoach(
    { provider, signal: new AbortController().signal, ...run },
    "plan",
    { system: "s", user: "u" },
    3,
  );

test.each([
  [
    "a refusal",
    new AiProviderError("blocked", "Safety"),
    { code: "ai", i18nKey: "dietAnalysis.error.blocked", detail: "Safety", message: "ai: Safety" },
  ],
  [
    "a slow service",
    new AiProviderError("network", "", true),
    { i18nKey: "dietAnalysis.error.timeout", detail: null },
  ],
  [
    "any other failure",
    new Error("Lost"),
    { code: "ai", i18nKey: "aiEstimate.error.network", detail: "Lost" },
  ],
  [
    "a cancellation",
    new AiProviderError("cancelled", "Stopped"),
    { code: "cancelled", detail: null },
  ],
])("%s is told to the user", async (_, error, told) => {
  generate.mockRejectedValue(error);
  await expect(ask()).rejects.toMatchObject({ weekIndex: 3, ...told });
});

test("nothing is asked without a provider or after a cancellation", async () => {
  generate.mockClear();
  await expect(ask({ provider: null })).rejects.toMatchObject({ code: "noProvider" });
  await expect(ask({ signal: AbortSignal.abort() })).rejects.toMatchObject({
    i18nKey: "trainings.generate.cancelled",
  });
  expect(generate).not.toHaveBeenCalled();
});

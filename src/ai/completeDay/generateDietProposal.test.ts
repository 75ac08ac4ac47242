import { AiProviderError } from "@/ai/providers/AiProviderError";
import { generateTextWithProvider } from "@/ai/providers/generateTextWithProvider";
import type { AiProvider } from "@/db/tables/aiProviders";
import { i18n } from "@/i18n/i18n";
import type { CompleteDayRequest } from "./buildCompleteDayRequest";
import { generateDietProposal } from "./generateDietProposal";

jest.mock("@/ai/providers/generateTextWithProvider");
const generate = jest.mocked(generateTextWithProvider);

const provider = { api_key: "secret-key" } as AiProvider;
const request: CompleteDayRequest = {
  ...{ mode: "complete_day", allowExternal: true, days: [], library: [] },
};
const propose = (signal?: AbortSignal) => generateDietProposal(provider, request, signal, i18n.t);

test("an answer is read in whatever it is wrapped", async () => {
  generate.mockResolvedValueOnce('Here you are: {"days":[{"items":[]}]} Enjoy!');
  expect(await propose()).toEqual({
    status: "ok",
    response: { days: [{ date: null, items: [] }] },
  });
});

test.each<[string, unknown, string]>([
  ["no days", '{"meals":1}', 'rephrase.\n\n{"meals":1}'],
  ["no JSON", "Eat well", "rephrase.\n\nEat well"],
  ["a refusal", new AiProviderError("blocked", "No"), "declined to answer this request.*\n\nNo"],
  ["a failure", new Error("lost secret-key"), "Couldn't reach.*\n\nlost \\[redacted\\]"],
])("an answer with %s is told with its details", async (_, answer, message) => {
  if (typeof answer === "string") generate.mockResolvedValueOnce(answer);
  else generate.mockRejectedValueOnce(answer);
  expect(await propose()).toEqual({
    status: "error",
    message: expect.stringMatching(new RegExp(message)),
  });
});

test("a cancelled request gives nothing, even when its answer has come", async () => {
  const controller = new AbortController();
  generate.mockImplementationOnce(async () => {
    controller.abort();
    return '{"days":[]}';
  });
  expect(await propose(controller.signal)).toEqual({ status: "cancelled" });
  generate.mockRejectedValueOnce(new AiProviderError("cancelled", ""));
  expect(await propose()).toEqual({ status: "cancelled" });
});

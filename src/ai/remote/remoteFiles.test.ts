import { DEFAULT_AI_MODELS, getAiModel, isValidAiModelsShape, setRemoteAiModels } from "./aiModels";
import { getAiPrompt, isValidAiPromptsShape, setRemoteAiPrompts } from "./aiPrompts";

const version = "7";

test.each<[string, unknown, boolean]>([
  ["the built-in one", DEFAULT_AI_MODELS, true],
  ["one id", { version, models: { openai: { mid: "org/gpt:2" } } }, true],
  ["an id of 100 characters", { version, models: { gemini: { fast: "a".repeat(100) } } }, true],
  ["a longer id", { version, models: { gemini: { fast: "a".repeat(101) } } }, false],
  [
    "a good and a bad id",
    { version, models: { gemini: { fast: "a" }, openai: { mid: "-b" } } },
    false,
  ],
  [
    "an entry that is no object",
    { version, models: { gemini: { fast: "a" }, openai: null } },
    false,
  ],
  ["unknown services only", { version, models: { custom: { fast: "a" } } }, false],
  ["no version", { models: { gemini: { fast: "a" } } }, false],
  ["a long version", { version: "1".repeat(33), models: { gemini: { fast: "a" } } }, false],
  ["a list", [DEFAULT_AI_MODELS], false],
  ["null", null, false],
])("a models file with %s", (_, file, isValid) => {
  expect(isValidAiModelsShape(file)).toBe(isValid);
});

test.each<[string, unknown, boolean]>([
  ["the required words", { estimateSystem: "Ingredients as JSON" }, true],
  ["a required word missing", { estimateSystem: "Ingredients", dietSystem: "JSON" }, false],
  ["20,000 characters", { trainingCoach: "a".repeat(20_000) }, true],
  ["more characters", { trainingCoach: "a".repeat(20_001) }, false],
  ["a blank text", { analysisSystem: " " }, false],
  ["unknown keys only", { other: "a" }, false],
])("a prompts file with %s", (_, prompts, isValid) => {
  expect(isValidAiPromptsShape({ version, prompts })).toBe(isValid);
});

test("a downloaded file replaces only what it holds, until it is taken away", () => {
  const [builtInModel, builtInPrompt] = [getAiModel("gemini", "mid"), getAiPrompt("dietSystem")];
  setRemoteAiModels({ version, models: { gemini: { fast: "new" } } });
  setRemoteAiPrompts({ version, prompts: { analysisSystem: "New" } });
  expect([getAiModel("gemini", "fast"), getAiModel("gemini", "mid")]).toEqual([
    "new",
    builtInModel,
  ]);
  expect([getAiPrompt("analysisSystem"), getAiPrompt("dietSystem")]).toEqual([
    "New",
    builtInPrompt,
  ]);
  setRemoteAiModels(null);
  setRemoteAiPrompts(null);
  expect(getAiModel("gemini", "fast")).not.toBe("new");
  expect(getAiPrompt("analysisSystem")).not.toBe("New");
});

import { DEFAULT_AI_MODELS, getAiModel, isValidAiModelsShape, setRemoteAiModels } from "./aiModels";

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

test("a downloaded file replaces only what it holds, until it is taken away", () => {
  const builtIn = getAiModel("gemini", "mid");
  setRemoteAiModels({ version, models: { gemini: { fast: "new" } } });
  expect([getAiModel("gemini", "fast"), getAiModel("gemini", "mid")]).toEqual(["new", builtIn]);
  setRemoteAiModels(null);
  expect(getAiModel("gemini", "fast")).not.toBe("new");
});

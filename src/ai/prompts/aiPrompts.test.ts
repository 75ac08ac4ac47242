import { getAiPrompt, isValidAiPromptsShape, setRemoteAiPrompts } from "./aiPrompts";

const version = "7";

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
  const builtIn = getAiPrompt("dietSystem");
  setRemoteAiPrompts({ version, prompts: { analysisSystem: "New" } });
  expect([getAiPrompt("analysisSystem"), getAiPrompt("dietSystem")]).toEqual(["New", builtIn]);
  setRemoteAiPrompts(null);
  expect(getAiPrompt("analysisSystem")).not.toBe("New");
});

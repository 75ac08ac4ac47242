import { withProviderDetail } from "./withProviderDetail";

test.each<[string, string | undefined, string | undefined, string]>([
  ["no detail", undefined, "secret", "Failed."],
  ["a blank detail", "  ", "secret", "Failed."],
  ["the key, twice", " secret? secret! ", "secret", "Failed.\n\n[redacted]? [redacted]!"],
  ["a key as short as a word", "No key", "key", "Failed.\n\nNo key"],
  [
    "what looks like other keys",
    `sk-proj_1234-5 AIza${"b".repeat(20)} sk-short`,
    undefined,
    "Failed.\n\n[redacted] [redacted] sk-short",
  ],
  ["a long detail", ` ${"a".repeat(2000)}`, undefined, `Failed.\n\n${"a".repeat(500)}`],
])("a failure shows %s safely", (_, detail, apiKey, shown) => {
  expect(withProviderDetail("Failed.", detail, apiKey)).toBe(shown);
});

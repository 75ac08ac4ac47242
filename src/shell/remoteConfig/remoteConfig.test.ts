import { getAnalysisPrompt } from "@/ai/prompts/dietAnalysisPrompt";
import { getAiModel } from "@/ai/providers/aiModels";
import * as service from "@/cloud/appwrite";
import { changeLanguage, i18n } from "@/i18n/i18n";
import { files } from "@/platform/files/files";
import { isValidTranslationShape } from "./isValidTranslationShape";
import { applyCachedOverrides, refreshRemoteConfig } from "./remoteConfig";

interface Upload {
  name: string;
  /** As the service's library gives it. */
  content: unknown;
  sizeOriginal?: number;
}

/** The later, the newer. */
let uploads: Upload[] = [];
const download = jest.fn(
  async ({ fileId }: { fileId: string }) => uploads[Number(fileId)]?.content,
);
/** Like the service, oldest first unless it is asked for another order. */
const listFiles = jest.fn(async ({ queries }: { queries: string[] }) => {
  const files = uploads.map(({ name, sizeOriginal = 100 }, place) => ({
    $id: String(place),
    name,
    $createdAt: `${2000 + place}-03-01T00:00:00.000Z`,
    $updatedAt: "2026-03-09T00:00:00.000Z",
    sizeOriginal,
  }));
  if (queries.includes("newest $createdAt")) files.reverse();
  return { files: files.slice(0, 100) };
});
const warn = jest.spyOn(console, "warn").mockImplementation();
const languageChanged = jest.fn();
i18n.on("languageChanged", languageChanged);

beforeEach(async () => {
  jest.spyOn(service, "isServiceSetUp").mockReturnValue(true);
  jest.spyOn(service, "appwrite").mockResolvedValue({
    storage: { listFiles, getFileDownload: download },
    Query: { orderDesc: (field: string) => `newest ${field}`, limit: String },
  } as never);
  await changeLanguage("en");
  jest.clearAllMocks();
});

async function publish(...newer: Upload[]) {
  uploads = [...uploads, ...newer];
  await refreshRemoteConfig();
}

const text = (lng: "en" | "pl") => i18n.t("common.save", { lng });
const models = (fast: string) => ({ version: "2", models: { gemini: { fast } } });

test("what is published holds at once, and from the cache at the next start", async () => {
  const parsed = { common: { save: "Keep" }, toString: () => "added by the library" };
  const bytes = new TextEncoder().encode(JSON.stringify({ common: { save: "Zachowaj" } }));
  await publish(
    { name: "pl.json", content: { common: { save: "Older" } } },
    { name: "pl.json", content: bytes.buffer },
    { name: "en.json", content: parsed, sizeOriginal: 512_000 },
    { name: "ai-models.json", content: models("newer-model") },
    { name: "analysis-prompt.json", content: { version: "4", text: "Look at {{language}}" } },
  );
  expect([text("en"), text("pl")]).toEqual(["Keep", "Zachowaj"]);
  expect(getAiModel("gemini", "fast")).toBe("newer-model");
  expect(getAnalysisPrompt().version).toBe("4");
  expect(languageChanged).toHaveBeenCalledTimes(1);
  expect(download).toHaveBeenCalledTimes(4);

  // The next start.
  applyCachedOverrides();
  expect(getAiModel("gemini", "fast")).toBe("newer-model");
  expect(getAnalysisPrompt().version).toBe("4");
  await refreshRemoteConfig();
  expect(download).toHaveBeenCalledTimes(4);

  // What the phone has lost is fetched again.
  await files.remove("documents", "config-cache/ai-models.json");
  applyCachedOverrides();
  expect(getAiModel("gemini", "fast")).not.toBe("newer-model");
  await refreshRemoteConfig();
  expect(getAiModel("gemini", "fast")).toBe("newer-model");

  // An empty upload withdraws the texts: the next start has nothing to merge.
  await publish({ name: "en.json", content: {} });
  expect(files.readTextSync("documents", "config-cache/en.json")).toBe("{}");
  expect(warn).not.toHaveBeenCalled();
});

test("a bad file changes nothing and holds up no other", async () => {
  const before = [text("en"), text("pl"), getAnalysisPrompt().version];
  await publish(
    { name: "en.json", content: { common: { save: "Bad", cancel: 5 } } },
    { name: "pl.json", content: { common: { save: "Too long" } }, sizeOriginal: 512_001 },
    { name: "analysis-prompt.json", content: new TextEncoder().encode("{").buffer },
    { name: "ai-models.json", content: models("newest-model") },
  );
  expect([text("en"), text("pl"), getAnalysisPrompt().version]).toEqual(before);
  expect(getAiModel("gemini", "fast")).toBe("newest-model");
  expect(languageChanged).not.toHaveBeenCalled();
  expect(warn.mock.calls.map(([message]) => message)).toEqual([
    '[remoteConfig] downloaded "en" has invalid shape, discarding',
    '[remoteConfig] "pl" exceeds size cap (512001 > 512000), skipping',
    "[remoteConfig] failed to refresh analysis prompt",
  ]);

  await files.writeText("documents", "config-cache/ai-models.json", "{}", { readableSync: true });
  applyCachedOverrides();
  expect(warn).toHaveBeenLastCalledWith(
    "[remoteConfig] cached AI models have invalid shape, skipping",
  );
});

test("what is published last counts, however much was published before", async () => {
  uploads = Array.from({ length: 100 }, () => ({ name: "ai-models.json", content: models("old") }));
  await publish({ name: "ai-models.json", content: models("latest-model") });
  expect(getAiModel("gemini", "fast")).toBe("latest-model");
});

test("without a network or a service everything stays", async () => {
  listFiles.mockRejectedValueOnce(new Error("offline"));
  await refreshRemoteConfig();
  expect(warn).toHaveBeenCalledTimes(1);
  jest.mocked(service.isServiceSetUp).mockReturnValue(false);
  await refreshRemoteConfig();
  expect(warn).toHaveBeenCalledTimes(1);
  expect(download).not.toHaveBeenCalled();
});

test.each([
  ["{}", true],
  ['{"a":{"b":{"c":{"d":{"e":{"f":{"g":{"h":"8"}}}}}}}}', true],
  ['{"a":{"b":{"c":{"d":{"e":{"f":{"g":{"h":["9"]}}}}}}}}', false],
  ['{"a":["x",{"b":"y"}]}', true],
  ['{"a":["x",null]}', false],
  ['{"a":true}', false],
  ['{"a":{"__proto__":{"b":"x"}}}', false],
  ['{"constructor":"x"}', false],
  ['{"a":"$t(b)$t(b)","b":"$t(a)"}', false],
  ["[]", false],
  ['"text"', false],
])("texts like %s are taken: %s", (json, expected) => {
  expect(isValidTranslationShape(JSON.parse(json))).toBe(expected);
});

test("a text that would take the app long to fill in is refused", () => {
  expect(isValidTranslationShape({ a: "x".repeat(5001) })).toBe(false);
});

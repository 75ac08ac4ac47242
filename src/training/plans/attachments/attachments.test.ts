import { files } from "@/platform/files/files";
import { setPickedDocuments } from "@/platform/pickDocuments.memory";
import type { PickedDocument } from "@/platform/pickDocuments.types";
import { classifyAttachment } from "./attachmentKind";
import { formatFileSize } from "./formatFileSize";
import { loadAttachmentTexts, parseAttachments } from "./loadAttachmentTexts";
import {
  deleteAttachmentFile,
  deleteAttachments,
  MAX_ATTACHMENT_BYTES,
  pickAttachments,
} from "./pickAttachments";

let pickedCount = 0;

async function pickable(name: string, text = "notes", sizeBytes: number | null = text.length) {
  const path = `picked/${++pickedCount}`;
  await files.writeText("cache", path, text);
  return { uri: files.uri("cache", path), name, mimeType: null, sizeBytes };
}

async function pick(documents: PickedDocument[], existingCount = 0, planId = "plan-1") {
  setPickedDocuments(documents);
  return pickAttachments(planId, existingCount);
}

afterEach(() => files.remove("documents", "training-plans"));

test("picked files are copied to the plan and read from there", async () => {
  const { added } = await pick([
    await pickable("a/b:c?.txt", " Monday off "),
    await pickable("notes.md", "one"),
    await pickable("notes.md", "two"),
    await pickable(`${"long ".repeat(40)}.gpx`, "<gpx/>"),
    await pickable("race.pdf"),
  ]);
  expect(added.map(({ name }) => name)).toEqual([
    "a_b_c_.txt",
    "notes.md",
    expect.stringMatching(/^\d+-notes\.md$/),
    expect.stringMatching(/^long .*\.gpx$/),
    "race.pdf",
  ]);
  expect(await files.list("cache", "picked")).toEqual([]);

  const row = JSON.stringify(added.map(({ name, mime, size }) => ({ name, mime, size })));
  await deleteAttachmentFile({ uri: added[1]?.uri ?? "" });
  expect(await loadAttachmentTexts("plan-1", parseAttachments(row))).toEqual({
    attachments: [
      { name: "a_b_c_.txt", text: "Monday off" },
      { name: added[2]?.name, text: "two" },
      { name: added[3]?.name, text: expect.stringContaining("no usable track points.") },
    ],
    skipped: [
      { name: "notes.md", reason: "missing" },
      { name: "race.pdf", reason: "pdf" },
    ],
  });
});

test("what can't be used is refused", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  const tooLarge = "x".repeat(MAX_ATTACHMENT_BYTES + 1);
  const { added, rejected } = await pick(
    [
      await pickable("plan.docx"),
      await pickable("told.txt", "", tooLarge.length),
      await pickable("untold.txt", tooLarge, null),
      { ...(await pickable("lost.txt")), uri: files.uri("cache", "nowhere") },
      await pickable("just-right.txt", tooLarge.slice(1)),
      await pickable("fifth.txt"),
      await pickable("sixth.txt"),
    ],
    3,
  );
  expect(added.map(({ name }) => name)).toEqual(["just-right.txt", "fifth.txt"]);
  expect(rejected).toEqual([
    { name: "plan.docx", reason: "unsupported" },
    { name: "told.txt", reason: "tooLarge" },
    { name: "untold.txt", reason: "tooLarge" },
    { name: "lost.txt", reason: "copyFailed" },
    { name: "sixth.txt", reason: "unsupported" },
  ]);
  const stored = await files.list("documents", "training-plans/plan-1");
  expect(stored.map(({ name }) => name)).toEqual(["fifth.txt", "just-right.txt"]);
});

test("a plan from elsewhere reaches only files of its own", async () => {
  await files.writeText("documents", "training-plans/secret.txt", "secret");
  await files.writeText("documents", "training-plans/plan-2/notes.txt", "notes");
  const entries = parseAttachments(
    '[{"name":"../secret.txt"},{"name":"..%2Fsecret.txt"},{"name":"."},"notes.txt"]',
  );
  const { attachments, skipped } = await loadAttachmentTexts("plan-2", entries);
  expect(attachments).toEqual([]);
  expect(skipped.map(({ reason }) => reason)).toEqual(Array(4).fill("unreadable"));

  const [notes] = parseAttachments('[{"name":"notes.txt"}]');
  for (const planId of ["", ".", "..", "plan-1/../plan-2"]) {
    await deleteAttachments(planId);
    const { skipped } = await loadAttachmentTexts(planId, notes ? [notes] : []);
    expect(skipped).toEqual([{ name: "notes.txt", reason: "unreadable" }]);
  }
  expect(await files.exists("documents", "training-plans/plan-2/notes.txt")).toBe(true);
  await deleteAttachments("plan-2");
  expect(await files.exists("documents", "training-plans/plan-2")).toBe(false);
});

test.each([
  ["Route.GPX", null, "gpx"],
  ["notes", "text/markdown", "text"],
  ["data.json", null, "text"],
  ["plan.docx", null, null],
  ["x.pdf", "text/plain", "pdf"],
  ["notes.txt", "application/pdf", "pdf"],
])("%s of type %s is of kind %s", (name, mimeType, kind) => {
  expect(classifyAttachment(name, mimeType)).toBe(kind);
});

test("file sizes are told in KB and MB", () => {
  expect([0, 1536, 1048576, 5242880].map(formatFileSize)).toEqual([
    "1 KB",
    "2 KB",
    "1.0 MB",
    "5.0 MB",
  ]);
});

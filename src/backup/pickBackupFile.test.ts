import { files } from "@/platform/files/files";
import { setPickedDocuments } from "@/platform/pickDocuments.memory";
import { pickBackupFile } from "./pickBackupFile";

const PICKED = "DocumentPicker/backup.json";

async function pick(text: string) {
  await files.writeText("cache", PICKED, text);
  const uri = files.uri("cache", PICKED);
  setPickedDocuments([{ uri, name: "backup.json", mimeType: null, sizeBytes: null }]);
  return pickBackupFile();
}

test("the chosen backup is read, and no copy of it stays", async () => {
  const backup = { version: 4, exportedAt: "2026-03-05T09:07:00.000Z", entries: [] };
  expect(await pick(JSON.stringify(backup, null, 2))).toEqual(backup);
  expect(await files.exists("cache", PICKED)).toBe(false);
  expect(await files.exists("cache", "picked-backup.json")).toBe(false);
});

test("nothing chosen is no failure, and what is no backup is refused", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  setPickedDocuments([]);
  expect(await pickBackupFile()).toBeNull();
  await expect(pick('{"version":4')).rejects.toThrow("Could not read the selected file.");
  await expect(pick('{"version":5,"exportedAt":""}')).rejects.toThrow("not a valid Fenmora backup");
  expect(await files.exists("cache", PICKED)).toBe(false);
});

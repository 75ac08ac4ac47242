import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import SqliteFile from "better-sqlite3";
import { connectionSettings } from "@/platform/database/connectionSettings";
import { openTestDatabase } from "@/platform/database/openTestDatabase";
import { compare } from "./compare";

const count = 10_000;
const schema = "CREATE TABLE entries (id INTEGER PRIMARY KEY, name TEXT, kcal REAL)";
const read = "SELECT id, name, kcal FROM entries WHERE id = ?";
const write = "INSERT OR REPLACE INTO entries (id, name, kcal) VALUES (?, ?, ?)";

export default async function measureQueue() {
  const folder = mkdtempSync(join(tmpdir(), "bench-"));
  const plain = new SqliteFile(join(folder, "plain.db"));
  const db = openTestDatabase(join(folder, "ours.db"));
  plain.exec(connectionSettings);
  plain.exec(schema);
  await db.exec(schema);
  const plainRead = plain.prepare(read);
  const plainWrite = plain.prepare(write);

  await compare(
    "10,000 writes in one transaction",
    plain.transaction(() => {
      for (let id = 1; id <= count; id += 1) plainWrite.run(id, "Porridge", 12.5);
    }),
    () =>
      db.transaction(async (tx) => {
        for (let id = 1; id <= count; id += 1) await tx.run(write, [id, "Porridge", 12.5]);
      }),
  );
  await compare(
    "10,000 single reads by key",
    () => {
      for (let id = 1; id <= count; id += 1) plainRead.get(id);
    },
    async () => {
      for (let id = 1; id <= count; id += 1) await db.first(read, [id]);
    },
  );

  plain.close();
  await db.close();
  rmSync(folder, { recursive: true });
}

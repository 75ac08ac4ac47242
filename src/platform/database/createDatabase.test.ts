import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { answerLater } from "../testing/answerLater";
import { createDatabase } from "./createDatabase";
import { openNodeDriver, openTestDatabase } from "./openTestDatabase";
import type { SqlDriver } from "./sqlDriver.types";
import { runTransactionCase, transactionCases } from "./transactionCases";

// Some cases fail on purpose where only the log tells of it.
beforeEach(() => void jest.spyOn(console, "warn").mockImplementation());

const drivers: { kind: string; open: () => SqlDriver }[] = [
  { kind: "answers at once", open: openNodeDriver },
  { kind: "answers later", open: () => answerLater(openNodeDriver()) },
];

describe.each(drivers)("a driver that $kind", ({ open }) => {
  test.each(transactionCases)("$name", async (transactionCase) => {
    await runTransactionCase(createDatabase(open()), transactionCase);
  });
});

test("a failed rollback is made up for before anything else is written", async () => {
  const driver = openNodeDriver();
  const db = createDatabase(driver);
  await db.exec("CREATE TABLE notes (text TEXT)");
  const exec = driver.exec.bind(driver);
  let failures = 2;
  driver.exec = (sql) => {
    if (sql === "ROLLBACK" && failures-- > 0) throw new Error("disk trouble");
    return exec(sql);
  };

  const failing = db.transaction(async (tx) => {
    await tx.run("INSERT INTO notes VALUES ('undone')");
    throw new Error("stop");
  });
  await expect(failing).rejects.toThrow("stop");
  await expect(db.run("INSERT INTO notes VALUES ('refused')")).rejects.toThrow("disk trouble");
  await db.run("INSERT INTO notes VALUES ('kept')");
  expect(await db.all("SELECT text FROM notes")).toEqual([{ text: "kept" }]);
});

test("ten thousand calls made at once all get their turn", async () => {
  const db = openTestDatabase();
  await db.exec("CREATE TABLE counts (value INTEGER); INSERT INTO counts VALUES (0)");
  const increment = () => db.run("UPDATE counts SET value = value + 1");
  await Promise.all([db.transaction(async () => {}), ...Array.from({ length: 10_000 }, increment)]);
  expect(await db.first("SELECT value FROM counts")).toEqual({ value: 10_000 });
});

describe("in a file", () => {
  let folder: string;
  beforeEach(() => {
    folder = mkdtempSync(join(tmpdir(), "database-"));
  });
  afterEach(() => rmSync(folder, { recursive: true }));

  test("a transaction that cannot begin is refused and the next one succeeds", async () => {
    const [db, other] = [openTestDatabase(join(folder, "a")), openTestDatabase(join(folder, "a"))];
    await db.exec("CREATE TABLE notes (text TEXT); PRAGMA busy_timeout = 0");
    const add = () => db.transaction((tx) => tx.run("INSERT INTO notes VALUES ('kept')"));
    await other.transaction(async () => {
      await expect(add()).rejects.toThrow("locked");
    });
    await add();
    expect(await other.all("SELECT text FROM notes")).toEqual([{ text: "kept" }]);
    await Promise.all([db.close(), other.close()]);
  });

  test("closing waits for earlier calls and refuses later ones", async () => {
    const db = openTestDatabase(join(folder, "a"));
    const earlier = db.transaction((tx) => tx.exec("CREATE TABLE notes (text TEXT)"));
    const closed = db.close();
    await expect(db.all("SELECT 1")).rejects.toThrow("closed");
    await Promise.all([earlier, closed, db.close()]);

    const reopened = openTestDatabase(join(folder, "a"));
    expect(await reopened.all("SELECT * FROM notes")).toEqual([]);
    await reopened.close();
  });

  test("nothing that was deleted stays readable", async () => {
    const db = openTestDatabase(join(folder, "a"));
    await db.exec("CREATE TABLE notes (text TEXT); INSERT INTO notes VALUES ('old key')");
    await db.exec("DELETE FROM notes");
    await db.close();
    expect(readFileSync(join(folder, "a")).includes("old key")).toBe(false);
  });
});

import type { Database } from "./database.types";
import { onTablesChanged } from "./tableChanges";

interface TransactionCase {
  name: string;
  run(db: Database): Promise<void>;
}

/**
 * Each case starts with an empty table `notes (id INTEGER PRIMARY KEY, text TEXT UNIQUE)` and runs
 * on every driver, so that phone, browser and Node keep the same promises.
 */
export const transactionCases: TransactionCase[] = [
  {
    name: "a failing transaction takes along only its own writes",
    async run(db) {
      const failing = db.transaction(async (tx) => {
        await add(tx, "inside");
        await pause();
        throw new Error("stop");
      });
      const beside = add(db, "beside");
      await expectRejection(failing, "stop");
      await beside;
      await expectNotes(db, ["beside"]);
    },
  },
  {
    name: "two transactions started together each see what the other one wrote",
    async run(db) {
      const addNext = () =>
        db.transaction(async (tx) => {
          const count = (await texts(tx)).length;
          await pause();
          await add(tx, `note ${count}`);
        });
      await Promise.all([addNext(), addNext()]);
      await expectNotes(db, ["note 0", "note 1"]);
    },
  },
  {
    name: "inner transactions join the outer one and take turns among themselves",
    async run(db) {
      const addNext = (tx: Database) =>
        tx.transaction(async (inner) => {
          const count = (await texts(inner)).length;
          await pause();
          await add(inner, `note ${count}`);
        });
      const failing = db.transaction(async (tx) => {
        await Promise.all([addNext(tx), addNext(tx)]);
        equal(await texts(tx), ["note 0", "note 1"]);
        throw new Error("stop");
      });
      await expectRejection(failing, "stop");
      await expectNotes(db, []);
    },
  },
  {
    name: "a caught failure of an inner transaction still undoes the outer one",
    async run(db) {
      const outer = db.transaction(async (tx) => {
        await add(tx, "outer");
        await tx
          .transaction(async (inner) => {
            await add(inner, "inner");
            throw new Error("inner stop");
          })
          .catch(() => {});
      });
      await expectRejection(outer, "inner stop");
      await expectNotes(db, []);
    },
  },
  {
    name: "a failed statement can be caught and the rest of its transaction is saved",
    async run(db) {
      await db.transaction(async (tx) => {
        await add(tx, "first");
        await expectRejection(add(tx, "first"), "UNIQUE");
        await add(tx, "second");
      });
      await expectNotes(db, ["first", "second"]);
    },
  },
  {
    name: "nothing is saved after SQLite itself has rolled back",
    async run(db) {
      const rolledBack = db.transaction(async (tx) => {
        await add(tx, "first");
        const refused = tx.run("INSERT OR ROLLBACK INTO notes (text) VALUES ('first')");
        const queued = add(tx, "queued behind it");
        await expectRejection(refused, "UNIQUE");
        await expectRejection(queued, "UNIQUE");
        await add(tx, "after it").catch(() => {});
      });
      await expectRejection(rolledBack, "UNIQUE");
      await expectNotes(db, []);
    },
  },
  {
    name: "a handle is dead once its transaction has ended",
    async run(db) {
      const ended: Database[] = [];
      await db.transaction(async (tx) => {
        ended.push(tx);
        await tx.transaction(async (inner) => {
          ended.push(inner);
        });
        await expectRejection(add(ended[1] as Database, "inner"), "has ended");
      });
      for (const tx of ended) {
        await expectRejection(add(tx, "late"), "has ended");
        await expectRejection(
          tx.transaction(async () => {}),
          "has ended",
        );
      }
      await expectNotes(db, []);
    },
  },
  {
    name: "calls that nobody awaited belong to the transaction",
    async run(db) {
      await db.transaction(async (tx) => {
        void add(tx, "statement");
        void tx.transaction(async (inner) => {
          await pause();
          await add(inner, "inner transaction");
        });
      });
      await expectNotes(db, ["statement", "inner transaction"]);

      const ignoredFailure = db.transaction(async (tx) => {
        void add(tx, "third");
        void add(tx, "third").catch(() => {});
      });
      await expectRejection(ignoredFailure, "UNIQUE");
      await expectNotes(db, ["statement", "inner transaction"]);
    },
  },
  {
    name: "a commit that fails leaves nothing behind",
    async run(db) {
      const orphan = db.transaction(async (tx) => {
        await tx.exec("PRAGMA defer_foreign_keys = ON");
        await add(tx, "parent");
        await tx.run("INSERT INTO replies (noteId) VALUES (99)");
      });
      await expectRejection(orphan, "FOREIGN KEY");
      await add(db, "next");
      await expectNotes(db, ["next"]);
    },
  },
  {
    name: "a script that fails halfway leaves no transaction open",
    async run(db) {
      const script = db.exec(
        "BEGIN; INSERT INTO notes (text) VALUES ('half'); INSERT INTO nowhere;",
      );
      const next = db.transaction((tx) => add(tx, "next"));
      await expectRejection(script, "");
      await next;
      await expectNotes(db, ["next"]);
    },
  },
  {
    name: "calls from outside keep their order and a failed one holds up nobody",
    async run(db) {
      const calls = [
        db.transaction(async (tx) => {
          await pause();
          await add(tx, "a");
        }),
        add(db, "b"),
        expectRejection(add(db, "b"), "UNIQUE"),
        expectRejection(db.run("INSERT INTO nowhere VALUES (1)"), "nowhere"),
        db.transaction((tx) => add(tx, "c")),
        add(db, "d"),
      ];
      await Promise.all(calls);
      await expectNotes(db, ["a", "b", "c", "d"]);
    },
  },
  {
    name: "a write tells its tables once it is saved, and never when it is not or changes nothing",
    async run(db) {
      const told: string[][] = [];
      const stop = onTablesChanged((tables) => told.push([...tables]));
      await add(db, "alone");
      const changeNothing = (handle: Database) => handle.run("DELETE FROM notes WHERE false");
      await changeNothing(db);
      await db.transaction(changeNothing);
      equal(told, [["notes"]]);
      await db.transaction(async (tx) => {
        await tx.exec("DELETE FROM replies; UPDATE notes SET text = 'changed'");
        await tx.transaction((inner) => add(inner, "inner"));
        equal(told, [["notes"]]);
      });
      await expectRejection(add(db, "inner"), "UNIQUE");
      const undone = db.transaction(async (tx) => {
        await add(tx, "undone");
        throw new Error("stop");
      });
      await expectRejection(undone, "stop");
      stop();
      equal(told, [["notes"], ["replies", "notes"]]);
    },
  },
  {
    name: "what waits for the commit starts in its order, after the tables are told, or not at all",
    async run(db) {
      const done: string[] = [];
      const note = (text: string) => () => void done.push(text);
      const stop = onTablesChanged(note("tables"));
      db.afterCommit(note("at once"));
      let seenLater = Promise.resolve<string[]>([]);
      await db.transaction(async (tx) => {
        await tx.transaction(async (inner) => {
          inner.afterCommit(() => {
            throw new Error("thrown on purpose");
          });
          inner.afterCommit((free) => {
            done.push("inner");
            seenLater = free.transaction(texts);
          });
        });
        tx.afterCommit(note("outer"));
        await add(tx, "saved");
        equal(done, ["at once"]);
      });
      equal(done, ["at once", "tables", "inner", "outer"]);
      equal(await seenLater, ["saved"]);

      const undone = db.transaction(async (tx) => {
        tx.afterCommit(note("undone"));
        throw new Error("stop");
      });
      await expectRejection(undone, "stop");
      stop();
      equal(done.length, 4);
    },
  },
  {
    name: "values come back as they went in",
    async run(db) {
      const bytes = new Uint8Array([0, 127, 255]);
      const row = await db.first<Record<string, unknown>>(
        "SELECT ? AS text, ? AS whole, typeof(?) AS wholeType, ? AS large, ? AS fraction, ? AS empty, ? AS bytes",
        ["ż ' \" 🍏", 7, 7, 1_800_000_000_000, 0.5, null, bytes],
      );
      equal(
        { ...row, bytes: Array.from(row?.bytes as Uint8Array) },
        {
          text: "ż ' \" 🍏",
          whole: 7,
          wholeType: "integer",
          large: 1_800_000_000_000,
          fraction: 0.5,
          empty: null,
          bytes: [0, 127, 255],
        },
      );
      equal(await db.first("SELECT * FROM notes"), null);
    },
  },
  {
    name: "a kept statement sees new values, new columns and its own failure gone",
    async run(db) {
      const insert = "INSERT INTO notes (text) VALUES (?) RETURNING id";
      equal(await db.run(insert, ["a"]), { changes: 1 });
      await expectRejection(db.first(insert, ["a"]), "UNIQUE");
      equal(await db.first(insert, ["b"]), { id: 2 });
      const read = "SELECT * FROM notes WHERE text = ?";
      equal(await db.all(read, ["b"]), [{ id: 2, text: "b" }]);
      await db.exec("ALTER TABLE notes ADD COLUMN colour TEXT DEFAULT 'red'");
      equal(await db.all(read, ["b"]), [{ id: 2, text: "b", colour: "red" }]);
      equal(await db.first(read, ["a"]), { id: 1, text: "a", colour: "red" });
    },
  },
];

export async function runTransactionCase(db: Database, { run }: TransactionCase): Promise<void> {
  await db.exec(`
    DROP TABLE IF EXISTS replies;
    DROP TABLE IF EXISTS notes;
    CREATE TABLE notes (id INTEGER PRIMARY KEY, text TEXT UNIQUE);
    CREATE TABLE replies (noteId INTEGER REFERENCES notes (id));
  `);
  await run(db);
}

async function add(db: Database, text: string): Promise<void> {
  await db.run("INSERT INTO notes (text) VALUES (?)", [text]);
}

async function texts(db: Database): Promise<string[]> {
  const rows = await db.all<{ text: string }>("SELECT text FROM notes ORDER BY id");
  return rows.map((row) => row.text);
}

async function expectNotes(db: Database, expected: string[]): Promise<void> {
  equal(await texts(db), expected);
}

async function expectRejection(promise: Promise<unknown>, message: string): Promise<void> {
  const outcome = await promise.then(
    () => "it succeeded",
    (error: Error) => (error.message.includes(message) ? null : error.message),
  );
  if (outcome !== null) throw new Error(`Expected a failure with "${message}", but: ${outcome}`);
}

function equal(actual: unknown, expected: unknown): void {
  const [found, wanted] = [JSON.stringify(actual), JSON.stringify(expected)];
  if (found !== wanted) throw new Error(`Expected ${wanted}, but found ${found}`);
}

function pause(): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, 5));
}

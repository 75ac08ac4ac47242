import { logFailure } from "@/platform/logFailure";
import { type MaybePromise, Turns } from "@/values/Turns";
import { callEach } from "./callEach";
import type {
  Database,
  DatabaseConnection,
  RunResult,
  SqlValue,
  WorkAfterCommit,
} from "./database.types";
import type { SqlDriver } from "./sqlDriver.types";
import { tellTablesChanged } from "./tableChanges";
import { writtenTables } from "./writtenTables";

/**
 * One connection serves the whole app and its calls interleave at every await, so each statement
 * from outside and each whole transaction takes a turn of its own.
 */
export function createDatabase(driver: SqlDriver): DatabaseConnection {
  return new QueuedDatabase(driver);
}

const noValues: readonly SqlValue[] = [];

/** The calls that run SQL. When each has its turn is up to who offers them. */
abstract class SqlCalls {
  constructor(protected readonly driver: SqlDriver) {}

  protected abstract takeTurn<Result>(statement: () => MaybePromise<Result>): Promise<Result>;
  protected abstract noteWrite(tables: readonly string[]): void;

  run(sql: string, params = noValues): Promise<RunResult> {
    // What tidies up mostly finds nothing, and no screen need read again for that.
    return this.call(
      sql,
      () => this.driver.run(sql, params),
      ({ changes }) => changes > 0,
    );
  }

  first<Row>(sql: string, params = noValues): Promise<Row | null> {
    return this.call(sql, () => this.driver.first(sql, params) as MaybePromise<Row | null>);
  }

  all<Row>(sql: string, params = noValues): Promise<Row[]> {
    return this.call(sql, () => this.driver.all(sql, params) as MaybePromise<Row[]>);
  }

  exec(sql: string): Promise<void> {
    return this.call(sql, () => this.driver.exec(sql));
  }

  private call<Result>(
    sql: string,
    statement: () => MaybePromise<Result>,
    hasWritten = (_: Result) => true,
  ): Promise<Result> {
    const answer = this.takeTurn(statement);
    const tables = writtenTables(sql);
    if (tables.length === 0) return answer;
    return withFollowUp(answer, (result) => {
      if (hasWritten(result)) this.noteWrite(tables);
    });
  }
}

class QueuedDatabase extends SqlCalls implements DatabaseConnection {
  private readonly turns = new Turns();
  private mustRollBack = false;
  private closing: Promise<void> | null = null;

  transaction<Result>(work: (tx: Database) => Promise<Result>): Promise<Result> {
    const transaction = new Transaction(this.driver);
    const commit = this.takeTurn(async () => {
      // Taking the write lock at once lets two connections wait for each other; a transaction that
      // asks for it only after a read fails when the other one has written in between.
      await this.driver.exec("BEGIN IMMEDIATE");
      const result = await doWork(transaction, work);
      await this.driver.exec("COMMIT");
      return result;
    });
    return withFollowUp(commit, () => {
      if (transaction.writtenTables.size > 0) tellTablesChanged(transaction.writtenTables);
      callEach(transaction.worksAfterCommit, this);
    });
  }

  afterCommit(work: WorkAfterCommit): void {
    callEach([work], this);
  }

  close(): Promise<void> {
    this.closing ??= this.turns.take(() => this.driver.close());
    return this.closing;
  }

  protected noteWrite(tables: readonly string[]): void {
    tellTablesChanged(new Set(tables));
  }

  protected takeTurn<Result>(job: () => MaybePromise<Result>): Promise<Result> {
    if (this.closing) return Promise.reject(new Error("The database is closed"));
    return this.turns.take(
      () => (this.mustRollBack ? this.rollBack().then(job) : job()),
      this.leaveNoTransaction,
    );
  }

  /** Whatever failed, the next caller's writes must not land in a transaction left open. */
  private readonly leaveNoTransaction = async () => {
    try {
      await this.rollBack();
    } catch (error) {
      // The caller learns of the first failure; the next turn tries again before it does anything.
      logFailure("Rolling back")(error);
      this.mustRollBack = true;
    }
  };

  private async rollBack() {
    // After some failures SQLite has already rolled back by itself.
    if (await this.driver.isInTransaction()) await this.driver.exec("ROLLBACK");
    this.mustRollBack = false;
  }
}

/** Who listens hears of a write before its caller goes on, and nothing of one that has failed. */
function withFollowUp<Result>(
  write: Promise<Result>,
  followUp: (result: Result) => void,
): Promise<Result> {
  write.then(followUp, () => {});
  return write;
}

/** What all handles of one transaction share. */
class Transaction {
  readonly turns = new Turns();
  readonly writtenTables = new Set<string>();
  readonly worksAfterCommit: WorkAfterCommit[] = [];
  failure: { error: unknown } | null = null;

  constructor(readonly driver: SqlDriver) {}

  fail(error: unknown) {
    this.failure ??= { error };
  }
}

async function doWork<Result>(
  transaction: Transaction,
  work: (tx: Database) => Promise<Result>,
): Promise<Result> {
  const handle = new TransactionHandle(transaction);
  let result: Result;
  try {
    result = await work(handle);
  } catch (error) {
    transaction.fail(error);
    await handle.end();
    throw error;
  }
  await handle.end();
  if (transaction.failure) throw transaction.failure.error;
  return result;
}

class TransactionHandle extends SqlCalls implements Database {
  private readonly innerTurns = new Turns();
  private hasEnded = false;

  constructor(private readonly shared: Transaction) {
    super(shared.driver);
  }

  /** Inner transactions started together take turns, so that each reads what the last one wrote. */
  transaction<Result>(work: (tx: Database) => Promise<Result>): Promise<Result> {
    if (this.hasEnded) return Promise.reject(endedError());
    return this.innerTurns.take(() => doWork(this.shared, work));
  }

  afterCommit(work: WorkAfterCommit): void {
    if (this.hasEnded) throw endedError();
    this.shared.worksAfterCommit.push(work);
  }

  /** Refuses new calls and waits for those that nobody awaited. */
  async end() {
    this.hasEnded = true;
    await this.innerTurns.take(() => undefined);
    await this.shared.turns.take(() => undefined);
  }

  protected noteWrite(tables: readonly string[]): void {
    for (const table of tables) this.shared.writtenTables.add(table);
  }

  protected takeTurn<Result>(statement: () => MaybePromise<Result>): Promise<Result> {
    if (this.hasEnded) return Promise.reject(endedError());
    return this.shared.turns.take(() => {
      if (this.shared.failure) throw this.shared.failure.error;
      return statement();
    }, this.afterFailure);
  }

  private readonly afterFailure = async (error: unknown) => {
    // After some failures SQLite rolls back by itself; later statements would be saved on their own.
    const isOpen = await this.isStillOpen();
    // The caller has not heard of this failure yet, so work that is already over ignored it.
    if (!isOpen || this.hasEnded) this.shared.fail(error);
  };

  private async isStillOpen() {
    try {
      return await this.driver.isInTransaction();
    } catch (error) {
      logFailure("Asking for the transaction")(error);
      return false;
    }
  }
}

function endedError() {
  return new Error("This transaction has ended; its handle can no longer be used");
}

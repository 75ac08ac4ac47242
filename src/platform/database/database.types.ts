export type SqlValue = string | number | null | Uint8Array;

export interface RunResult {
  changes: number;
}

/**
 * What repositories see. Calls take turns in the order in which they were made.
 * Inside `transaction`, use only the handle that `work` is given: calls on the outer one wait
 * until the transaction has ended, so awaiting them there would wait for ever.
 */
export interface Database {
  run(sql: string, params?: readonly SqlValue[]): Promise<RunResult>;
  first<Row>(sql: string, params?: readonly SqlValue[]): Promise<Row | null>;
  all<Row>(sql: string, params?: readonly SqlValue[]): Promise<Row[]>;
  /** Several statements, without values. */
  exec(sql: string): Promise<void>;
  /**
   * Commits when `work` succeeds and rolls everything back when it throws. An inner transaction
   * joins the outer one: after a failed inner one, the outer one cannot commit any more, even if
   * the failure is caught.
   */
  transaction<Result>(work: (tx: Database) => Promise<Result>): Promise<Result>;
  /**
   * For what follows from a write and must not hold it up, such as scheduling a notification. In a
   * transaction it starts after the commit of the outermost one, and never after a rollback; outside
   * of one, at once. `db` is free to use then.
   */
  afterCommit(work: WorkAfterCommit): void;
}

export type WorkAfterCommit = (db: Database) => void;

/** For whoever opened the database. */
export interface DatabaseConnection extends Database {
  /** Lets calls that were made before it finish; later ones are rejected. */
  close(): Promise<void>;
}

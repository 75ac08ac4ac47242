import type { MaybePromise } from "@/values/Turns";
import type { RunResult, SqlValue } from "./database.types";

/**
 * One connection to SQLite. It may answer at once or later, and is never given a second call
 * before it has answered the first.
 */
export interface SqlDriver {
  run(sql: string, params: readonly SqlValue[]): MaybePromise<RunResult>;
  first(sql: string, params: readonly SqlValue[]): MaybePromise<unknown>;
  all(sql: string, params: readonly SqlValue[]): MaybePromise<unknown[]>;
  exec(sql: string): MaybePromise<void>;
  isInTransaction(): MaybePromise<boolean>;
  close(): MaybePromise<void>;
}

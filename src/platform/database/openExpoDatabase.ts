import {
  openDatabaseAsync,
  type SQLiteDatabase,
  type SQLiteExecuteAsyncResult,
  type SQLiteOpenOptions,
  type SQLiteStatement,
} from "expo-sqlite";
import { logFailure } from "@/platform/logFailure";
import { createDatabase } from "./createDatabase";
import type { DatabaseConnection, RunResult, SqlValue } from "./database.types";
import { SqlCache } from "./SqlCache";
import type { SqlDriver } from "./sqlDriver.types";

export async function openExpoDatabase(
  fileName: string,
  settings: string,
  options?: SQLiteOpenOptions,
): Promise<DatabaseConnection> {
  const file = await openDatabaseAsync(fileName, options);
  try {
    await file.execAsync(settings);
  } catch (error) {
    await file.closeAsync().catch(logFailure("Closing a file that cannot be used"));
    throw error;
  }
  return createDatabase(new ExpoDriver(file));
}

/** The library runs calls on several threads, so it relies on being given one at a time. */
class ExpoDriver implements SqlDriver {
  private readonly statements = new SqlCache<SQLiteStatement>();

  constructor(private readonly file: SQLiteDatabase) {}

  run(sql: string, params: readonly SqlValue[]): Promise<RunResult> {
    return this.execute(sql, params, async (result) => {
      if (!isPlainWrite(sql)) await result.resetAsync();
      return { changes: result.changes };
    });
  }

  first(sql: string, params: readonly SqlValue[]): Promise<unknown> {
    return this.execute(sql, params, async (result) => {
      const row = await result.getFirstAsync();
      // A statement that stopped halfway keeps its view of the data and holds up the log file.
      if (row !== null) await result.resetAsync();
      return row;
    });
  }

  all(sql: string, params: readonly SqlValue[]): Promise<unknown[]> {
    return this.execute(sql, params, (result) => result.getAllAsync());
  }

  exec(sql: string): Promise<void> {
    return this.file.execAsync(sql);
  }

  isInTransaction(): Promise<boolean> {
    return this.file.isInTransactionAsync();
  }

  async close(): Promise<void> {
    for (const statement of this.statements.clear()) await release(statement);
    await this.file.closeAsync();
  }

  private async execute<Answer>(
    sql: string,
    params: readonly SqlValue[],
    read: (result: SQLiteExecuteAsyncResult<unknown>) => Promise<Answer>,
  ): Promise<Answer> {
    const statement = this.statements.get(sql) ?? (await this.prepare(sql));
    try {
      return await read(await statement.executeAsync([...params]));
    } catch (error) {
      // A failed statement can hold a lock as long as it lives.
      this.statements.remove(sql);
      await release(statement);
      throw error;
    }
  }

  private async prepare(sql: string): Promise<SQLiteStatement> {
    const statement = await this.file.prepareAsync(sql);
    const replaced = this.statements.add(sql, statement);
    if (replaced) await release(replaced);
    return statement;
  }
}

/** Runs to its end in one step, while a statement with rows stops at the first one. */
function isPlainWrite(sql: string) {
  return /^\s*(insert|update|delete|replace)\b/i.test(sql) && !/\breturning\b/i.test(sql);
}

async function release(statement: SQLiteStatement) {
  try {
    await statement.finalizeAsync();
  } catch {
    // It is released all the same: this only reports the failure of its last run once more.
  }
}

import type { Database } from "@/platform/database/database.types";

/**
 * Passes on every call, and first adds the tables of its statement to `tables`. It adds every word:
 * a table cannot be overlooked then, however it is joined, and no other word is ever written to.
 */
export function trackTables(db: Database, tables: Set<string>): Database {
  const track = (sql: string) => {
    for (const word of sql.split(/\W+/)) tables.add(word);
    // A dish takes its ingredients with it, which no statement says.
    if (tables.has("dish_ingredients")) tables.add("dishes");
    return db;
  };
  return {
    run: (sql, params) => track(sql).run(sql, params),
    first: (sql, params) => track(sql).first(sql, params),
    all: (sql, params) => track(sql).all(sql, params),
    exec: (sql) => track(sql).exec(sql),
    transaction: (work) => db.transaction((tx) => work(trackTables(tx, tables))),
    afterCommit: (work) => db.afterCommit(work),
  };
}

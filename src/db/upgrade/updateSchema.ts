import { indexes, type TableName, tableColumns, tableConstraints } from "@/db/schema";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { todayISO } from "@/values/dates";
import { queueSyncedRacesOnUpgrade } from "./queueSyncedRacesOnUpgrade";

/**
 * Brings a new file and one of any earlier layout to the same tables, columns and indexes. What
 * the file lacks is looked up, whatever its version, and an up-to-date one is only read. Tells whether
 * the file is new.
 */
export async function updateSchema(db: Database): Promise<boolean> {
  const stored = await readStoredSchema(db);
  if (stored.tables.has("foods")) {
    await db.exec("DROP TABLE foods").catch(logFailure("Dropping an old table"));
  }
  const changes = listChanges(stored);
  if (changes.length === 0) return false;
  const isBeforeFuelPlans = !stored.tables.get("events")?.has("fuel_plan");
  await db.transaction(async (tx) => {
    await tx.exec(changes.join(";\n"));
    if (isBeforeFuelPlans) {
      await queueSyncedRacesOnUpgrade(tx, todayISO()).catch(
        logFailure("Planning the fuel of races"),
      );
    }
  });
  return stored.tables.size === 0;
}

interface StoredSchema {
  /** By table, its columns and whether they refuse NULL. */
  tables: Map<string, Map<string, boolean>>;
  indexNames: Set<string>;
  acceptsLogDishDrafts: boolean;
}

async function readStoredSchema(db: Database): Promise<StoredSchema> {
  const columns = await db.all<{ table: string; column: string; isRequired: number }>(
    `SELECT t.name AS "table", c.name AS "column", c."notnull" AS isRequired
     FROM sqlite_master AS t, pragma_table_info(t.name) AS c WHERE t.type = 'table'`,
  );
  const others = await db.all<{ type: string; name: string; sql: string }>(
    "SELECT type, name, sql FROM sqlite_master WHERE type = 'index' OR name = 'drafts'",
  );
  const tables: StoredSchema["tables"] = new Map();
  for (const { table, column, isRequired } of columns) {
    if (!tables.has(table)) tables.set(table, new Map());
    tables.get(table)?.set(column, isRequired === 1);
  }
  return {
    tables,
    indexNames: new Set(others.filter(({ type }) => type === "index").map(({ name }) => name)),
    acceptsLogDishDrafts: others.some(
      ({ type, sql }) => type === "table" && /'log-dish'/.test(sql),
    ),
  };
}

function listChanges({ tables, indexNames, acceptsLogDishDrafts }: StoredSchema): string[] {
  const changes: string[] = [];
  for (const table of Object.keys(tableColumns) as TableName[]) {
    const columns = tables.get(table);
    if (columns) changes.push(...addMissingColumns(table, columns));
    else changes.push(createTable(table));
  }
  if (tables.has("drafts") && !acceptsLogDishDrafts) changes.push(...rebuildTable("drafts"));
  else if (tables.has("drafts_new")) changes.push(...takeOverLeftDrafts());
  if (tables.get("training_plans")?.get("hours_per_week")) {
    changes.push(...rebuildTable("training_plans"));
  }
  const hasAllIndexes = Object.keys(indexes).every((name) => indexNames.has(name));
  // A rebuilt table has lost its indexes.
  if (changes.length > 0 || !hasAllIndexes) changes.push(...createMissingIndexes());
  return changes;
}

function createTable(table: TableName, name: string = table): string {
  const parts = Object.entries(tableColumns[table]).map((column) => column.join(" "));
  const constraint = tableConstraints[table];
  if (constraint) parts.push(constraint);
  return `CREATE TABLE ${name} (${parts.join(", ")})`;
}

function addMissingColumns(table: TableName, stored: Map<string, boolean>): string[] {
  return Object.entries(tableColumns[table])
    .filter(([column, definition]) => !stored.has(column) && canBeAdded(definition))
    .map((column) => `ALTER TABLE ${table} ADD COLUMN ${column.join(" ")}`);
}

/** SQLite refuses others, and a file that lacks one of those is better opened than not. */
function canBeAdded(definition: string) {
  return !/PRIMARY KEY|UNIQUE|NOT NULL(?!.* DEFAULT )/.test(definition);
}

/** For what ALTER TABLE cannot change. */
function rebuildTable(table: TableName): string[] {
  const columns = Object.keys(tableColumns[table]).join(", ");
  return [
    `DROP TABLE IF EXISTS ${table}_new`,
    createTable(table, `${table}_new`),
    `INSERT INTO ${table}_new (${columns}) SELECT ${columns} FROM ${table} ORDER BY rowid`,
    `DROP TABLE ${table}`,
    `ALTER TABLE ${table}_new RENAME TO ${table}`,
  ];
}

/** An earlier version could stop after it had dropped `drafts` and before it renamed the copy. */
function takeOverLeftDrafts(): string[] {
  const columns = Object.keys(tableColumns.drafts).join(", ");
  return [
    `INSERT INTO drafts (${columns}) SELECT ${columns} FROM drafts_new WHERE true
     ON CONFLICT (id) DO NOTHING`,
    "DROP TABLE drafts_new",
  ];
}

function createMissingIndexes(): string[] {
  return Object.entries(indexes).map(
    ([name, { on, isUnique }]) =>
      `CREATE ${isUnique ? "UNIQUE " : ""}INDEX IF NOT EXISTS ${name} ON ${on}`,
  );
}

import { writtenTables } from "./writtenTables";

test.each<[string, string[]]>([
  ["INSERT OR REPLACE INTO notes (text) VALUES ('a')", ["notes"]],
  [
    `INSERT INTO notes (id) SELECT id FROM replies WHERE true
     ON CONFLICT (id) DO UPDATE SET text = excluded.text RETURNING id`,
    ["notes"],
  ],
  ["update or ignore notes set text = NULL", ["notes"]],
  [
    "DELETE FROM notes; DELETE\n FROM replies WHERE id IN (SELECT id FROM people)",
    ["notes", "replies"],
  ],
  ["SELECT updated_at, replace(text, 'a', 'b') FROM notes", []],
])("the tables that are written by: %s", (sql, tables) => {
  expect(writtenTables(sql)).toEqual(tables);
});

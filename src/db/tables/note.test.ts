import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { getNote, upsertNote } from "./note";

test("a saved note replaces the last one, deleted or not, and keeps its owner", async () => {
  const db = await openAppDatabase();
  expect(await getNote(db)).toBeNull();
  await upsertNote(db, "First", "2026-03-01T00:00:00.000Z", "owner");
  await db.exec("UPDATE note SET synced_at = 'then', deleted_at = 'then'");
  expect(await getNote(db)).toBeNull();

  await upsertNote(db, null, "2026-03-02T00:00:00.000Z", "someone else");
  expect(await getNote(db)).toEqual({
    id: 1,
    body: null,
    updated_at: "2026-03-02T00:00:00.000Z",
    user_id: "owner",
    synced_at: null,
    deleted_at: null,
  });
});

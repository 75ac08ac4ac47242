import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { setAccountId } from "@/platform/accountId";
import { getNote, upsertNote } from "./note";

test("a saved note replaces the last one, deleted or not, and keeps its owner", async () => {
  const db = await openAppDatabase();
  const saveAs = async (account: string, body: string | null, time: string) => {
    setAccountId(account);
    jest.useFakeTimers({ now: new Date(time) });
    await upsertNote(db, body);
  };
  expect(await getNote(db)).toBeNull();
  await saveAs("owner", "First", "2026-03-01T00:00:00.000Z");
  await db.exec("UPDATE note SET synced_at = 'then', deleted_at = 'then'");
  expect(await getNote(db)).toBeNull();

  await saveAs("someone else", null, "2026-03-02T00:00:00.000Z");
  expect(await getNote(db)).toEqual({
    id: 1,
    body: null,
    updated_at: "2026-03-02T00:00:00.000Z",
    user_id: "owner",
    synced_at: null,
    deleted_at: null,
  });
});

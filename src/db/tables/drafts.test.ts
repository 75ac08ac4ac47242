import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { setAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import {
  discardDraft,
  discardDraftsForTarget,
  discardEditDrafts,
  getDeletedDrafts,
  getDraftById,
  getDraftForTarget,
  listDrafts,
  upsertDraft,
} from "./drafts";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  jest.useFakeTimers({ now: new Date("2024-03-05T08:00:00Z") });
});

const tick = () => jest.advanceTimersByTime(1000);
const draft = { kind: "dish", targetId: "soup", payload: "1" } as const;
const ids = (rows: readonly { id: string }[]) => rows.map((row) => row.id);

test("a form goes on writing the draft it began, even after it was discarded", async () => {
  setAccountId("ola");
  const id = await upsertDraft(db, draft);
  setAccountId(null);
  const first = await getDraftById(db, id);
  expect(first?.user_id).toBe("ola");
  tick();
  await upsertDraft(db, { ...draft, id: "newer" });
  expect(await getDraftForTarget(db, "dish", "soup")).toMatchObject({ id: "newer" });
  await discardDraft(db, id);
  expect(await getDraftById(db, id)).toBeNull();
  tick();
  await upsertDraft(db, { id, kind: "entry", targetId: null, payload: "2" });

  const updated_at = "2024-03-05T08:00:02.000Z";
  expect(await getDraftById(db, id)).toEqual({ ...first, payload: "2", updated_at });
  expect(ids(await listDrafts(db, "dish"))).toEqual([id, "newer"]);
  expect(await getDraftForTarget(db, "dish", "soup")).toMatchObject({ id });
  await discardDraft(db, id);
  expect(await getDraftForTarget(db, "dish", "soup")).toMatchObject({ id: "newer" });
});

test("a new record's draft is found by no target", async () => {
  await upsertDraft(db, { ...draft, targetId: null });
  expect(await getDraftForTarget(db, "dish", null)).toBeNull();
});

test("only the drafts meant are discarded, and only once", async () => {
  await upsertDraft(db, { ...draft, id: "soup" });
  await upsertDraft(db, { ...draft, id: "log soup", kind: "log-dish" });
  await upsertDraft(db, { ...draft, id: "entry", kind: "entry" });
  await upsertDraft(db, { ...draft, id: "stew", targetId: "stew" });
  await upsertDraft(db, { ...draft, id: "new dish", targetId: null });

  await discardDraftsForTarget(db, ["dish", "log-dish"], "soup");
  const deleted = await getDeletedDrafts(db);
  expect(ids(deleted)).toEqual(["soup", "log soup"]);
  tick();
  await discardDraft(db, "soup");
  expect(await getDeletedDrafts(db)).toEqual(deleted);
  await discardEditDrafts(db, ["dish", "log-dish"]);
  expect(await getDeletedDrafts(db)).toEqual([...deleted, expect.objectContaining({ id: "stew" })]);
});

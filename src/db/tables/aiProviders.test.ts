import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import {
  deleteAiProvider,
  insertAiProvider,
  listAiProviders,
  setDefaultAiProvider,
  updateAiProvider,
} from "./aiProviders";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  for (const id of ["first", "second", "third"]) await add(id);
});

const add = (id: string) =>
  insertAiProvider(db, {
    id,
    type: "custom",
    label: id,
    api_key: `key of ${id}`,
    base_url: "https://example.com",
  });

const defaults = async () =>
  (await listAiProviders(db)).map(({ id, is_default }) => (is_default ? `${id} (default)` : id));

test("there is one default while there are providers", async () => {
  expect(await defaults()).toEqual(["first (default)", "second", "third"]);
  await setDefaultAiProvider(db, "third");
  expect(await defaults()).toEqual(["first", "second", "third (default)"]);
  await deleteAiProvider(db, "first");
  expect(await defaults()).toEqual(["second", "third (default)"]);
  await deleteAiProvider(db, "third");
  expect(await defaults()).toEqual(["second (default)"]);
  await deleteAiProvider(db, "second");
  expect(await defaults()).toEqual([]);
  await add("next");
  expect(await defaults()).toEqual(["next (default)"]);
});

test("keys are stored encrypted, and one that cannot be read outlives a new label", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await updateAiProvider(db, "first", { label: "Mine", api_key: "new key", base_url: null });
  const stored = await db.all<{ api_key: string }>("SELECT api_key FROM ai_providers");
  expect(JSON.stringify(stored)).not.toContain("key of");
  const damaged = `${stored[1]?.api_key}zz`;
  await db.run("UPDATE ai_providers SET api_key = ? WHERE id = 'second'", [damaged]);

  await updateAiProvider(db, "second", { label: "Renamed", base_url: null });
  expect(await listAiProviders(db)).toMatchObject([
    { label: "Mine", api_key: "new key", base_url: null, type: "custom" },
    { label: "Renamed", api_key: "" },
    { label: "third", api_key: "key of third" },
  ]);
  expect(await db.first("SELECT api_key FROM ai_providers WHERE id = 'second'")).toEqual({
    api_key: damaged,
  });
});

import { migrateDbIfNeeded } from "@/db/upgrade/migrateDbIfNeeded";
import type { Database } from "@/platform/database/database.types";
import { openTestDatabase } from "@/platform/database/openTestDatabase";
import { defaultProfile } from "@/records/defaultProfile";
import type { ProfileTableRow } from "@/records/rows.types";
import { getProfile, markProfileSynced, upsertProfile } from "./profile";

let db: Database;
beforeEach(async () => {
  db = openTestDatabase();
  await migrateDbIfNeeded(db);
});

const { intervals_icu_api_key: _, gemini_api_key: __, ...withoutKeys } = defaultProfile;
const profile = { ...withoutKeys, updated_at: "2026-03-05T09:07:00.000Z" };
const storedRow = () => db.first<ProfileTableRow>("SELECT * FROM profile");

test("a saved profile comes back with its flags and keys", async () => {
  expect(await getProfile(db)).toBeNull();
  const saved = {
    ...profile,
    weight_kg: 71.5,
    pre_event_active: true,
    pre_event_tier: "ultra" as const,
    cut_breaks_enabled: false,
    intervals_icu_api_key: "secret",
  };
  await upsertProfile(db, saved);

  expect(await getProfile(db)).toEqual({
    ...defaultProfile,
    ...saved,
    id: 1,
    user_id: null,
    deleted_at: null,
    fat_override: null,
  });
  expect(JSON.stringify(await storedRow())).not.toContain("secret");
});

test("a save keeps the owner and clears what it does not hold", async () => {
  await upsertProfile(db, profile);
  await markProfileSynced(db, "2026-03-06T00:00:00.000Z");
  expect(await storedRow()).toMatchObject({
    synced_at: "2026-03-06T00:00:00.000Z",
    updated_at: profile.updated_at,
  });
  await db.exec(
    "UPDATE profile SET user_id = 'owner', fat_override = 50, deleted_at = 'then', age = 40",
  );
  expect(await getProfile(db)).toBeNull();

  await upsertProfile(db, profile);
  expect(await storedRow()).toMatchObject({
    user_id: "owner",
    synced_at: null,
    fat_override: null,
    deleted_at: null,
    age: null,
  });
});

test("a key that cannot be read outlives saves that do not name it", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await upsertProfile(db, { ...profile, intervals_icu_api_key: "one", gemini_api_key: "two" });
  const stored = await storedRow();
  const damaged = `${stored?.gemini_api_key}zz`;
  await db.run("UPDATE profile SET gemini_api_key = ?", [damaged]);
  expect(await getProfile(db)).toMatchObject({
    intervals_icu_api_key: "one",
    gemini_api_key: null,
  });

  await upsertProfile(db, { ...profile, intervals_icu_api_key: null });
  expect(await storedRow()).toMatchObject({ intervals_icu_api_key: null, gemini_api_key: damaged });
});

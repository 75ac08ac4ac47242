import { type Execution, runFunction } from "@/cloud/appwrite";
import { getFoodLibrary } from "@/db/tables/foodLibrary";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import { DAY_MS } from "@/values/dates";
import { syncCommunity } from "./syncCommunity";
import { useSyncStore } from "./useSyncStore";

jest.mock("@/cloud/appwrite", () => ({
  ...jest.requireActual("@/cloud/appwrite"),
  runFunction: jest.fn(),
}));

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  await useSyncStore.restored;
  useSyncStore.getState().reset();
  jest.spyOn(console, "warn").mockImplementation();
});

const values = {
  kcal_per_100: 74,
  protein_per_100: 1,
  fat_per_100: 0,
  carbs_per_100: 19,
  fiber_per_100: 3,
};
const fig = { ...values, name_key: "fig", name: "Fig" };
const pear = { ...values, name_key: "pear", name: "Pear" };
const SINCE = "2026-03-01T10:00:00.000Z";

async function refresh(reply: object, status = 200) {
  const execution = { responseStatusCode: status, responseBody: JSON.stringify(reply) };
  jest.mocked(runFunction).mockResolvedValueOnce(execution as Execution);
  const hasFailed = await syncCommunity(db, SINCE);
  const [, request] = jest.mocked(runFunction).mock.lastCall ?? [];
  const foods = (await getFoodLibrary(db)).map(({ name }) => name);
  return { hasFailed, foods, request };
}

const pool = (...community_foods: unknown[]) => ({ communityEnabled: true, community_foods });

test("the whole pool comes first and once a week, what has changed in between", async () => {
  const whole = { since: null };
  expect(await refresh(pool(fig, pear))).toMatchObject({ foods: ["Fig", "Pear"], request: whole });
  expect(await refresh(pool())).toMatchObject({
    foods: ["Fig", "Pear"],
    request: { since: SINCE },
  });
  const weekAgo = new Date(Date.now() - 7 * DAY_MS - 1000).toISOString();
  useSyncStore.getState().markCommunityPoolPulled(weekAgo);
  expect(await refresh(pool(pear))).toMatchObject({ foods: ["Pear"], request: whole });

  expect(await refresh({ communityEnabled: false })).toMatchObject({ hasFailed: false, foods: [] });
  expect(await refresh(pool(fig))).toMatchObject({ foods: ["Fig"], request: whole });
});

test.each([
  ["the server could not read all", { ...pool(fig), pullErrors: { community_foods: "no" } }, 200],
  ["the function failed", {}, 500],
])("foods stay when %s", async (_, reply, status) => {
  await refresh(pool(pear));
  useSyncStore.getState().reset();
  const { hasFailed, foods } = await refresh(reply, status);
  expect(hasFailed).toBe(true);
  expect(foods).toContain("Pear");
  expect(useSyncStore.getState().communityPoolPulledAt).toBeNull();
});

test("a damaged food is left out, or stays as it was", async () => {
  const damaged = [{ name: 7 }, { kcal_per_100: "74" }, { kcal_per_100: -74 }];
  const reply = pool(...damaged.map((values) => ({ ...fig, ...values })), pear, null);
  expect(await refresh(reply)).toMatchObject({ hasFailed: false, foods: ["Pear"] });
  await refresh(pool(fig));
  useSyncStore.getState().reset();
  expect(await refresh(reply)).toMatchObject({ foods: ["Fig", "Pear"], request: { since: null } });
});

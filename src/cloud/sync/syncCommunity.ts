import { COMMUNITY_FUNCTION_ID, hasFailed, runFunction } from "@/cloud/appwrite";
import {
  hasAnyCommunityFood,
  insertCommunityFoods,
  pruneCommunityFoods,
  purgeCommunityFoods,
} from "@/db/tables/communityFoods";
import type { Database } from "@/platform/database/database.types";
import { withTimeout } from "@/platform/network/withTimeout";
import type { CommunityFood } from "@/records/communityFood.types";
import { PER_100_COLUMNS } from "@/records/totals";
import { DAY_MS, nowIso } from "@/values/dates";
import { isAmount } from "@/values/numbers";
import { isObject } from "@/values/parseObject";
import { ANSWER_TIMEOUT_MS } from "./syncFunction";
import { useSyncStore } from "./useSyncStore";

/** After this time the whole pool is fetched again, which tells what is no longer in it. */
const COMMUNITY_FULL_PULL_MS = 7 * DAY_MS;

/** Renews the foods that users share. Gives whether that failed; never rejects. */
export async function syncCommunity(db: Database, since: string | null): Promise<boolean> {
  try {
    const isFull = await isFullPullDue(db);
    const request = { since: isFull ? null : since };
    const execution = await withTimeout(ANSWER_TIMEOUT_MS, () =>
      runFunction(COMMUNITY_FUNCTION_ID, request),
    );
    if (hasFailed(execution)) {
      const { status, responseStatusCode, responseBody } = execution;
      warn("execution failed", responseBody, `, status ${status}, code ${responseStatusCode}`);
      return true;
    }
    const failure = await storeReply(db, JSON.parse(execution.responseBody || "{}"), isFull);
    if (failure) warn("pool pull failed", failure);
    return Boolean(failure);
  } catch (error) {
    warn("threw", error instanceof Error ? error.message : error);
    return true;
  }
}

/** Gives what kept the server from reading the pool, if anything did. */
async function storeReply(
  db: Database,
  { communityEnabled, community_foods, pullErrors }: Record<string, unknown>,
  isFull: boolean,
): Promise<unknown> {
  const failure = isObject(pullErrors) && pullErrors.community_foods;
  if (communityEnabled === false) {
    await purgeCommunityFoods(db);
    return failure;
  }
  const foods = Array.isArray(community_foods) ? community_foods.filter(isObject) : [];
  await insertCommunityFoods(db, foods.filter(isCommunityFood));
  if (isFull && communityEnabled === true && !failure) {
    // A damaged food is still in the pool, so the phone keeps it as it was.
    await pruneCommunityFoods(
      db,
      foods.map(({ name_key }) => String(name_key)),
    );
    useSyncStore.getState().markCommunityPoolPulled(nowIso());
  }
  return failure;
}

async function isFullPullDue(db: Database): Promise<boolean> {
  const { communityPoolPulledAt } = useSyncStore.getState();
  if (communityPoolPulledAt === null) return true;
  const isOld = Date.now() - Date.parse(communityPoolPulledAt) > COMMUNITY_FULL_PULL_MS;
  return isOld || !(await hasAnyCommunityFood(db));
}

function isCommunityFood(
  food: Record<string, unknown>,
): food is Record<string, unknown> & CommunityFood {
  const { name_key, name, barcode = null, updated_at = null } = food;
  const texts = [name_key, name, barcode ?? "", updated_at ?? ""];
  return (
    texts.every((text) => typeof text === "string") &&
    PER_100_COLUMNS.every((column) => isAmount(food[column]))
  );
}

function warn(what: string, reason: unknown, details = "") {
  const text = typeof reason === "string" ? reason : JSON.stringify(reason);
  console.warn(
    `syncCommunity: ${what} (function ${COMMUNITY_FUNCTION_ID}${details})`,
    String(text).slice(0, 200),
  );
}

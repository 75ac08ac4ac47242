import type { Execution } from "@/cloud/appwrite";
import { migrateDbIfNeeded } from "@/db/upgrade/migrateDbIfNeeded";
import { openTestDatabase } from "@/platform/database/openTestDatabase";

export type Answer = (
  functionId: string,
  request: Record<string, unknown>,
) => Promise<Partial<Execution>>;

/** A phone with a database, stores and a signed-in account of its own; `answer` is its network. */
export async function openPhone(answer: Answer) {
  const db = openTestDatabase();
  await migrateDbIfNeeded(db);
  jest.resetModules();
  const modules = loadModules();
  const signIn = ($id: string) => modules.setSession({ ...USER, $id });
  await modules.useStoredSession.restored;
  signIn("account");
  jest.spyOn(modules.appwrite, "runFunction").mockImplementation(async (id, body) => ({
    responseStatusCode: 200,
    status: "completed" as Execution["status"],
    responseBody: "",
    errors: "",
    ...(await answer(id, JSON.parse(JSON.stringify(body)))),
  }));
  return { db, ...modules, signIn, sync: () => modules.syncNow(db) };
}

const USER = { email: "", name: "", emailVerification: true, $createdAt: "", prefs: {} };

export type Phone = Awaited<ReturnType<typeof openPhone>>;

function loadModules() {
  return {
    appwrite: require("@/cloud/appwrite") as typeof import("@/cloud/appwrite"),
    ...(require("@/platform/accountId") as typeof import("@/platform/accountId")),
    ...(require("@/cloud/account/session") as typeof import("@/cloud/account/session")),
    ...(require("@/db/tables/entries") as typeof import("@/db/tables/entries")),
    ...(require("@/db/tables/profile") as typeof import("@/db/tables/profile")),
    ...(require("../syncNow") as typeof import("../syncNow")),
    ...(require("../useSyncStore") as typeof import("../useSyncStore")),
    ...(require("@/diet/basket/useSimulationBasketStore") as typeof import("@/diet/basket/useSimulationBasketStore")),
  };
}

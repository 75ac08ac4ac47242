import type {
  Account,
  ExecutionMethod,
  Functions,
  ID,
  Models,
  Query,
  Storage,
} from "react-native-appwrite";
import { appInfo } from "@/platform/appInfo";
import { withTimeout } from "@/platform/network/withTimeout";
import { once } from "@/values/once";
import { isObject } from "@/values/parseObject";
import { callWithNativeJson } from "./callWithNativeJson";
import { loadAppwrite } from "./loadAppwrite";

const ACCOUNT_TIMEOUT_MS = 30_000;

export const SYNC_FUNCTION_ID = "sync";
export const COMMUNITY_FUNCTION_ID = "community";
export const SHARE_FUNCTION_ID = "share";

/** The storage bucket of the files that change texts, AI models, prompts and built-in foods. */
export const CONFIG_BUCKET_ID = "app_config";
export const CONFIG_FILE_NAMES = { en: "en.json", pl: "pl.json" } as const;
export const AI_MODELS_FILE_NAME = "ai-models.json";
export const AI_PROMPTS_FILE_NAME = "ai-prompts.json";
export const ANALYSIS_PROMPT_FILE_NAME = "analysis-prompt.json";
export const SYSTEM_FOODS_FILE_NAME = "system-foods.json";

export interface Appwrite {
  account: Account;
  functions: Functions;
  storage: Storage;
  /** The library's builders of list queries and of unique ids. */
  Query: typeof Query;
  ID: typeof ID;
}

/** What a server function has answered: a failure of its own is an answer, too. */
export type Execution = Pick<
  Models.Execution,
  "responseStatusCode" | "status" | "responseBody" | "errors"
>;

/** A refusal by the service. */
interface ServiceError {
  /** The HTTP status. */
  code: number;
  /** Such as "user_invalid_credentials". */
  type: string;
  message: string;
}

/**
 * The account service. The library is loaded at the first call, so that no start waits for it.
 * Rejects when no service is set up.
 *
 * Objects in its replies have no prototype but a function `toString` of their own: what is kept or
 * checked is copied first.
 */
export const appwrite: () => Promise<Appwrite> = once(async () => {
  const { endpoint, projectId, platformId } = readSettings();
  if (!endpoint) throw new Error("No account service is set up");
  const { Account, AppwriteException, Client, Functions, ID, Query, Storage } =
    await loadAppwrite();
  const connect = () =>
    new Client().setEndpoint(endpoint).setProject(projectId).setPlatform(platformId);
  const client = connect();
  // Screens wait for the account's replies, and a phone's request would wait for ever. What functions
  // and files may take depends on what they do.
  const accountClient = connect();
  accountClient.call = (...request) =>
    withTimeout(ACCOUNT_TIMEOUT_MS, () => client.call(...request));
  const functionsClient = connect();
  functionsClient.call = callWithNativeJson(functionsClient, AppwriteException);
  return {
    account: new Account(accountClient),
    functions: new Functions(functionsClient),
    storage: new Storage(client),
    Query,
    ID,
  };
});

export function isServiceSetUp(): boolean {
  return readSettings().endpoint !== "";
}

/** Waits for the function's answer. Rejects when the service refuses to run it or isn't reached. */
export async function runFunction(id: string, body: object): Promise<Execution> {
  const { functions } = await appwrite();
  return functions.createExecution({
    functionId: id,
    body: JSON.stringify(body),
    async: false,
    method: "POST" as ExecutionMethod,
    headers: { "content-type": "application/json" },
  });
}

export function hasFailed({ responseStatusCode, status }: Execution): boolean {
  return responseStatusCode >= 400 || String(status) === "failed";
}

/** The function that subscribes phones to push topics; its id differs from service to service. */
export function getNotificationsFunctionId(): string {
  return readSettings().notificationsFunctionId;
}

/** What the service has refused; null for every other error, such as a missing network. */
export function readServiceError(error: unknown): ServiceError | null {
  // The class itself is only there once the library is loaded.
  if (!(error instanceof Error) || error.name !== "AppwriteException") return null;
  const { code, type, message } = error as Error & ServiceError;
  return code ? { code, type, message } : null;
}

function readSettings() {
  const { account } = appInfo.extra;
  const settings = isObject(account) ? account : {};
  const text = (name: string) => {
    const value = settings[name];
    return typeof value === "string" ? value : "";
  };
  return {
    endpoint: toAddress(text("endpoint")),
    projectId: text("projectId"),
    platformId: text("platformId"),
    notificationsFunctionId: text("notificationsFunctionId"),
  };
}

/** An endpoint without a host is on the page's own server, and a phone has none. */
function toAddress(endpoint: string): string {
  if (!endpoint.startsWith("/")) return endpoint;
  return appInfo.platform === "web" ? `${location.origin}${endpoint}` : "";
}

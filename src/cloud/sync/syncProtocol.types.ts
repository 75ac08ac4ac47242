import type { ChangedRows } from "@/db/sync/changedRows";

export type PushKey = keyof ChangedRows;

/** One row on its way between a phone and the cloud. Some tables add columns of their own. */
export interface SyncPushRow {
  local_id: string;
  /** The whole row as JSON text. */
  payload: string;
  /** On the server's clock. */
  updated_at: string;
  /** On the clock of the phone that deleted it; null for a live row. */
  deleted_at: string | null;
  [column: string]: string | number | null;
}

type OneRowKey = "profile" | "note";

export type PushSection = { [Key in Exclude<PushKey, OneRowKey>]: SyncPushRow[] } & {
  [Key in OneRowKey]: SyncPushRow | null;
};

export interface SyncRequest {
  /** The server's time of the last complete sync; without it the reply holds everything. */
  since: string | null;
  push: PushSection;
  /** The phone that need not be told of these changes. */
  sourceTargetId: string | null;
}

export interface SyncResponse {
  /** Checked where it is applied. */
  pull: unknown;
  serverTime: unknown;
  pushed: unknown;
  pushErrors: unknown;
  pullErrors: unknown;
}

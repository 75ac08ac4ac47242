import { useMemo } from "react";
import type { Database } from "@/platform/database/database.types";
import { useLiveRead } from "./useLiveRead";

interface KeyedRead<Value> {
  /** Undefined until there is one for this key. */
  value: Value | undefined;
  /** Whether there is an answer, be it a failure. Without a key there is nothing to wait for. */
  settled: boolean;
  failed: boolean;
  reload: () => Promise<void>;
}

/**
 * A live read of what belongs to a key. While another key is read there is nothing, where
 * `useLiveRead` alone would still give what belongs to the last one. `read` is a function of the
 * module.
 */
export function useKeyedRead<Key extends string, Value>(
  key: Key | null,
  read: (db: Database, key: Key) => Promise<Value>,
): KeyedRead<Value> {
  const { value, status, reload } = useLiveRead(
    useMemo(
      () => (key === null ? null : async (db: Database) => ({ key, value: await read(db, key) })),
      [key, read],
    ),
  );
  const answer = value?.key === key ? value : undefined;
  const failed = status === "failed";
  return {
    value: answer?.value,
    settled: key === null || answer !== undefined || failed,
    failed,
    reload,
  };
}

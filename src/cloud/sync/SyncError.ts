/** Why a sync or a probe failed. */
export class SyncError extends Error {
  override name = "SyncError";
}

/** Passes on what the failure says of itself. */
export function toSyncError(error: unknown): SyncError {
  if (error instanceof SyncError) return error;
  return new SyncError((error instanceof Error && error.message) || "Sync failed", {
    cause: error,
  });
}

import { probeSync } from "@/cloud/sync/syncFunction";
import { SYNC_CHECK_MIN_GAP_MS, useAutoSyncStore } from "@/cloud/sync/useAutoSyncStore";
import { useSyncStore } from "@/cloud/sync/useSyncStore";
import { withMaintenanceBusy } from "@/cloud/sync/withMaintenanceBusy";
import { isRecent } from "@/values/dates";

/** The phone may hold changes, too, which the cloud knows nothing of. */
const SYNC_STALE_MS = 6 * 3_600_000;

/** Until the app starts again, a cloud that can't tell isn't asked any more. */
let isProbeSupported = true;

/** Asks the cloud, unless that was done a moment ago. Rejects without an answer. */
export async function isSyncNeeded(): Promise<boolean> {
  await Promise.all([useSyncStore.restored, useAutoSyncStore.restored]);
  const { enabled, lastCheckAt, setLastCheckAt } = useAutoSyncStore.getState();
  if (!isProbeSupported || isRecent(lastCheckAt, SYNC_CHECK_MIN_GAP_MS)) return false;
  const now = Date.now();
  // Also when it fails: without a network there is no use in asking at once again.
  setLastCheckAt(now);

  const { lastSyncedAt } = useSyncStore.getState();
  const probe = await probeSync(lastSyncedAt);
  isProbeSupported = probe.supported;
  if (!probe.supported) return false;
  // Nobody is asked to fill an empty cloud, but a phone that syncs by itself begins with that.
  const isStale = lastSyncedAt ? now - Date.parse(lastSyncedAt) > SYNC_STALE_MS : enabled;
  return (probe.changed || isStale) && !(await hasSyncedSince(lastSyncedAt));
}

/** A sync that still runs may be bringing just these changes. */
async function hasSyncedSince(lastSyncedAt: string | null): Promise<boolean> {
  await withMaintenanceBusy(async () => {});
  return useSyncStore.getState().lastSyncedAt !== lastSyncedAt;
}

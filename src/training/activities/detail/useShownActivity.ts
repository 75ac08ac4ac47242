import { router } from "expo-router";
import { useCallback, useEffect, useRef } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useLiveRead } from "@/db/live/useLiveRead";
import { getEntryById } from "@/db/tables/entries";
import type { Database } from "@/platform/database/database.types";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { confirmActivityDeletion } from "../confirmActivityDeletion";
import { deleteActivity } from "../deleteActivity";

/** The activity of a screen that shows it until it is deleted, here or elsewhere. */
export function useShownActivity(id: string | undefined) {
  const db = useDatabase();
  const read = useCallback(async (tx: Database) => (id ? getEntryById(tx, id) : null), [id]);
  const { value: row = null, status, reload } = useLiveRead(read);

  const hasLeft = useRef(false);
  const leaveOnce = () => {
    if (!hasLeft.current) router.back();
    hasLeft.current = true;
  };
  const isDeleted = Boolean(row?.deleted_at);
  useEffect(() => {
    if (isDeleted) leaveOnce();
  });

  const { save: remove } = useSaveGuard(async () => {
    if (id) await deleteActivity(db, id);
    return leaveOnce;
  });
  return {
    row,
    hasFailed: status === "failed" && !row,
    reload,
    confirmDelete: async () => {
      if (await confirmActivityDeletion()) await remove();
    },
  };
}

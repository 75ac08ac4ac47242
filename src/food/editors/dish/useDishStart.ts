import { useState } from "react";
import { useLiveRead } from "@/db/live/useLiveRead";
import type { Database } from "@/platform/database/database.types";
import { type AddDishRouteParams, newDishStart, readDishStart } from "./dishStart";

/** What the form opens with, read once: later changes of the dish don't touch what is typed. */
export function useDishStart(params: AddDishRouteParams) {
  const isStored = Boolean(params.id || params.draftId);
  const [start, setStart] = useState(() => (isStored ? null : newDishStart(params)));
  const [read] = useState(() => (db: Database) => readDishStart(db, params));
  const { value, status, reload } = useLiveRead(start ? null : read);
  if (!start && value) setStart(value);
  return { start, isFailed: status === "failed", isGone: value === null, retry: reload };
}

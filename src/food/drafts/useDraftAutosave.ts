import { useEffect, useLayoutEffect, useState } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { appState } from "@/platform/appState";
import { DraftWriter, type WrittenForm } from "./DraftWriter";

export interface DraftForm<Payload>
  extends Pick<WrittenForm, "kind" | "targetId" | "onWrite" | "onClean"> {
  /** What the form holds now. */
  getPayload: () => Payload;
  /** Whether it holds anything else than when it was opened. */
  isDirty: boolean;
  /** Whether drafts may be written: not before the form has loaded. */
  enabled: boolean;
}

/** Writes a form's draft when it rests, when the app goes to the background, and when it closes. */
export function useDraftAutosave<Payload>({
  getPayload,
  isDirty,
  enabled,
  ...options
}: DraftForm<Payload>): DraftWriter {
  const db = useDatabase();
  const payload = enabled && isDirty ? JSON.stringify(getPayload()) : null;
  const form = { ...options, db, payload };
  const [writer] = useState(() => new DraftWriter(form));

  useLayoutEffect(() => {
    writer.form = form;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the payload starts the wait anew.
  useEffect(() => writer.schedule(), [writer, payload]);
  useEffect(() => {
    if (enabled && !isDirty) writer.clean();
  }, [writer, enabled, isDirty]);
  useEffect(() => appState.onBackground(() => writer.flush()), [writer]);
  useEffect(() => () => void writer.close(), [writer]);
  return writer;
}

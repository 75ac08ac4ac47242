import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import {
  deleteEvent,
  getEventById,
  setSessionEstOverride,
  setSessionManualDone,
  upsertManualEvent,
} from "@/db/tables/events";
import { logFailure } from "@/platform/logFailure";
import type { EventRecord } from "@/records/eventRecord";
import { effectiveSessionEstimate } from "@/records/plannedSessions";
import { parseSessionMetrics } from "@/records/sessionMetrics";
import type { SheetSlot } from "@/training/sheetSlot";
import { showToast } from "@/ui/overlays/ToastHost";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";
import { useStableCallback } from "@/ui/useStableCallback";
import { isSessionDone } from "./sessionDraft";

/** What the sheet for a session's energy is open for. */
interface Estimate {
  session: EventRecord | null;
  forDone: boolean;
}

const NO_ESTIMATE: Estimate = { session: null, forDone: false };

/** What the rows and buttons for sessions do, and the properties of `SessionSheets`. */
export function useSessionSheets() {
  const { t } = useTranslation();
  const db = useDatabase();
  const [sheetSession, setSheetSession] = useState<SheetSlot>("closed");
  const [detailSession, setDetailSession] = useState<EventRecord | null>(null);
  const [estimate, setEstimate] = useState<Estimate>(NO_ESTIMATE);

  const toggleDone = (session: EventRecord) => {
    const isDone = isSessionDone(session);
    const { kcal } = effectiveSessionEstimate(parseSessionMetrics(session.event_json));
    // The day's log needs to know what was burned.
    if (!isDone && !kcal) return setEstimate({ session, forDone: true });
    setSessionManualDone(db, session.id, !isDone).catch(tellSaveFailure("setSessionManualDone"));
  };
  /** All but the energy of a session from the training platform is changed there. */
  const edit = (session: EventRecord) => {
    if (session.source === "intervals") setEstimate({ session, forDone: false });
    else setSheetSession(session);
  };
  const editStored = async (id: string) => {
    const session = await getEventById(db, id);
    if (session?.kind === "session") edit(session);
  };
  return {
    add: () => setSheetSession("new"),
    editStored: (id: string) => {
      editStored(id).catch((error) => {
        logFailure("Reading the session to edit")(error);
        showToast(t("common.databaseFailed"));
      });
    },
    /** Each stays the same function. */
    rowHandlers: {
      onOpen: setDetailSession,
      onEdit: useStableCallback(edit),
      onToggleDone: useStableCallback(toggleDone),
      onDelete: useStableCallback((session: EventRecord) => {
        deleteEvent(db, session.id).catch(tellSaveFailure("deleteEvent"));
      }),
    },
    sheets: {
      sheetSession,
      detailSession,
      onSaveSession: async (session: EventRecord) => {
        await upsertManualEvent(db, session);
      },
      onCloseSheet: () => setSheetSession("closed"),
      onCloseDetail: () => setDetailSession(null),
      sheetEstimateSession: estimate.session,
      estimateForDone: estimate.forDone,
      onSaveEstimate: (id: string, kcal: number | null, carbPct: number | null) =>
        db.transaction(async (tx) => {
          await setSessionEstOverride(tx, id, kcal, carbPct);
          if (estimate.forDone) await setSessionManualDone(tx, id, true);
        }),
      onCloseEstimateSheet: () => setEstimate(NO_ESTIMATE),
    },
  };
}

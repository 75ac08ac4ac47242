import type { EventRecord } from "@/records/eventRecord";
import { recordIn, type SheetSlot } from "@/training/sheetSlot";
import { AddSessionSheet } from "./AddSessionSheet";
import { SessionDetailSheet } from "./SessionDetailSheet";
import { SessionEstimateSheet } from "./SessionEstimateSheet";

interface SessionSheetsProps {
  sheetSession: SheetSlot;
  detailSession: EventRecord | null;
  onSaveSession: (session: EventRecord) => Promise<void>;
  onCloseSheet: () => void;
  onCloseDetail: () => void;
  sheetEstimateSession: EventRecord | null;
  /** The session gets done with what is entered. */
  estimateForDone: boolean;
  onSaveEstimate: (sessionId: string, kcal: number | null, carbPct: number | null) => Promise<void>;
  onCloseEstimateSheet: () => void;
}

/** What opens over the list of sessions. */
export function SessionSheets(props: SessionSheetsProps) {
  const { sheetSession, sheetEstimateSession } = props;
  return (
    <>
      <AddSessionSheet
        visible={sheetSession !== "closed"}
        session={recordIn(sheetSession)}
        onSave={props.onSaveSession}
        onClose={props.onCloseSheet}
      />
      <SessionEstimateSheet
        visible={sheetEstimateSession !== null}
        session={sheetEstimateSession}
        forDone={props.estimateForDone}
        onSave={props.onSaveEstimate}
        onClose={props.onCloseEstimateSheet}
      />
      <SessionDetailSheet session={props.detailSession} onClose={props.onCloseDetail} />
    </>
  );
}

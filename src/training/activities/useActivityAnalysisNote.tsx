import { type ReactNode, useState } from "react";
import { useTranslation } from "react-i18next";
import { logFailure } from "@/platform/logFailure";
import type { EntryRow } from "@/records/rows.types";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { TrainingAnalysisSection } from "./analysis/TrainingAnalysisSection";
import { type TrainingAnalysis, useTrainingAnalysis } from "./analysis/useTrainingAnalysis";
import {
  type TrainingAnalysisFlow,
  useTrainingAnalysisFlow,
} from "./analysis/useTrainingAnalysisFlow";
import { SessionNoteSection } from "./notes/SessionNoteSection";
import { SessionNoteSheet } from "./notes/SessionNoteSheet";
import { useSessionNote } from "./notes/useSessionNote";

interface ActivityAnalysisNote {
  analysis: TrainingAnalysis;
  flow: TrainingAnalysisFlow;
  /** Null for an activity that can have neither. */
  section: ReactNode;
  /** What the section and the flow open, to be drawn once, after everything that may be open. */
  sheets: ReactNode;
}

/** The AI analysis of an activity and the user's note on it, for whatever shows its details. */
export function useActivityAnalysisNote(entry: EntryRow | null): ActivityAnalysisNote {
  const { t } = useTranslation();
  const analysis = useTrainingAnalysis(entry);
  const flow = useTrainingAnalysisFlow(analysis);
  const { enabled, note, ready, isError, refetch, save } = useSessionNote(entry);
  const [isNoteOpen, setIsNoteOpen] = useState(false);
  const { alertMsg, showAlert, clearAlert } = useAppAlert();
  const unreadStatus = isError ? "error" : "loading";

  return {
    analysis,
    flow,
    section: enabled && (
      <>
        <TrainingAnalysisSection analysis={analysis} onPress={flow.showStored} />
        <SessionNoteSection
          note={note}
          status={ready ? "ready" : unreadStatus}
          onPress={() => setIsNoteOpen(true)}
          onRetry={refetch}
        />
      </>
    ),
    sheets: enabled && (
      <>
        {flow.sheets}
        <SessionNoteSheet
          visible={isNoteOpen}
          note={note}
          onSave={save}
          onSaveError={(error) => {
            logFailure("Saving a session note")(error);
            showAlert(t("trainingAnalysis.noteSaveError"));
          }}
          onClose={() => setIsNoteOpen(false)}
        />
        <AppAlert message={alertMsg} onClose={clearAlert} />
      </>
    ),
  };
}

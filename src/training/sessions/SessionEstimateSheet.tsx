import { useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import type { EventRecord } from "@/records/eventRecord";
import { parseSessionMetrics } from "@/records/sessionMetrics";
import { FormSheet } from "@/ui/forms/FormSheet";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { useLastGiven } from "@/ui/useLastGiven";
import { EnergyFields } from "./EnergyFields";
import { energyDraftOf, isSessionDone, readEnergy } from "./sessionDraft";

interface SessionEstimateSheetProps {
  visible: boolean;
  session: EventRecord | null;
  /** The session is about to be marked done. */
  forDone?: boolean;
  /** Stores the user's own figures, null for none, and rejects when that fails. */
  onSave: (sessionId: string, kcal: number | null, carbPct: number | null) => Promise<void>;
  onClose: () => void;
}

/** For a session's energy alone: all else of one from the training platform is changed there. */
export function SessionEstimateSheet({ session, ...props }: SessionEstimateSheetProps) {
  const shown = useLastGiven(session);
  return shown && <EstimateForm {...props} session={shown} />;
}

interface EstimateFormProps extends SessionEstimateSheetProps {
  session: EventRecord;
}

const EstimateForm = startingAfresh(function EstimateForm(props: EstimateFormProps) {
  const { visible, session, forDone = false, onSave, onClose } = props;
  const { t } = useTranslation();
  const metrics = parseSessionMetrics(session.event_json);
  const [isDone] = useState(
    // What its activity burned counts, and is not changed here.
    () => forDone || (isSessionDone(session) && !metrics?.pairedActivityId),
  );
  const [draft, setDraft] = useState(() => energyDraftOf(metrics));
  const { save, isSaving } = useSaveGuard(async () => {
    const { kcal, carbPct } = readEnergy(draft);
    await onSave(session.id, kcal, carbPct);
    return onClose;
  });
  return (
    <FormSheet
      visible={visible}
      title={t(isDone ? "events.sessions.doneEditTitle" : "events.sessions.estimateEditTitle")}
      onClose={onClose}
      onSave={save}
      isSaving={isSaving}
    >
      <View className="gap-4">
        <EnergyFields
          draft={draft}
          isDone={isDone}
          onChange={(change) => setDraft((last) => ({ ...last, ...change }))}
        />
      </View>
    </FormSheet>
  );
});

import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { type CutStatus, currentCutId, cutPlan } from "@/diet/cut/calcCutStatus";
import { exceedsSafeLossRate } from "@/diet/cut/calcWeeklyLossPct";
import { useDeficitPhases } from "@/diet/cut/useDeficitPhases";
import { useDeficitPhasesStore } from "@/diet/cut/useDeficitPhasesStore";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import {
  selectCutNudgeDismissed,
  useCutNudgeStore,
} from "@/notifications/schedule/useCutNudgeStore";
import { logFailure } from "@/platform/logFailure";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { CutNudgeCard } from "./CutNudgeCard";
import { useWeeklyLossPct } from "./useWeeklyLossPct";

interface CutNudgeProps {
  /** Today's. */
  status: CutStatus;
  onOpenCut: () => void;
}

/** Suggests to pause or to end a cut once that is due, until the user turns it away. */
export function CutNudge({ status, onOpenCut }: CutNudgeProps) {
  const cutId = currentCutId(useDeficitPhases());
  const kind = status.suggestEnd ? "end" : "break";
  const isDismissed = useCutNudgeStore(selectCutNudgeDismissed(cutId, kind));
  const isRestored = useCutNudgeStore((state) => state.hydrated);
  const isDue = status.phase === "cut" && (status.suggestBreak || status.suggestEnd);
  if (!isDue || !isRestored || isDismissed) return null;
  return (
    <DueNudge
      suggestEnd={status.suggestEnd}
      onOpenCut={onOpenCut}
      onDismiss={() => cutId !== null && useCutNudgeStore.getState().dismiss(cutId, kind)}
    />
  );
}

interface DueNudgeProps extends Pick<CutNudgeProps, "onOpenCut"> {
  suggestEnd: boolean;
  onDismiss: () => void;
}

function DueNudge({ suggestEnd, onOpenCut, onDismiss }: DueNudgeProps) {
  const { t } = useTranslation();
  const db = useDatabase();
  const { breakDays } = cutPlan(useProfileStore((state) => state.profile));
  const lossPct = useWeeklyLossPct();
  const { alertMsg, showAlert, clearAlert } = useAppAlert();
  const startBreak = async () => {
    try {
      await useDeficitPhasesStore.getState().startBreak(db);
    } catch (error) {
      logFailure("Starting a diet break")(error);
      return showAlert(t("cutPhase.nudgeApplyFailed"));
    }
    onOpenCut();
  };
  return (
    <View className="mb-3">
      <CutNudgeCard
        suggestEnd={suggestEnd}
        breakDays={breakDays}
        lossPct={lossPct}
        showLossWarning={exceedsSafeLossRate(lossPct)}
        onOpen={onOpenCut}
        onApply={startBreak}
        onDismiss={onDismiss}
      />
      <AppAlert message={alertMsg} onClose={clearAlert} />
    </View>
  );
}

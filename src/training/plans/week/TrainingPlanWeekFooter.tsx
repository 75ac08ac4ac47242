import CloudOff from "lucide-react-native/icons/cloud-off";
import Sparkles from "lucide-react-native/icons/sparkles";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { type ActionSheetItem, ActionsSheet } from "@/ui/overlays/ActionsSheet";
import { useColors } from "@/ui/theme/theme";
import type { PlanRunKind } from "../controller/useTrainingRunStore";
import { FooterNotes } from "./FooterNotes";

interface TrainingPlanWeekFooterProps {
  /** For the latest week of a running plan. */
  actions?: {
    hasSummary: boolean;
    onSummarize: () => void;
    /** The week still has to be written to intervals.icu. */
    onRetry?: () => void;
    onRegenerate?: () => void;
  };
  /** For a week that has something to write to intervals.icu, or to delete there. */
  sync?: {
    synced: boolean;
    connected: boolean;
    onSync: () => void;
    onClearSynced: () => void;
  };
  busy: PlanRunKind | null;
  notice: readonly string[];
  retryMessage: string | null;
  onBack: () => void;
}

/** What can be done with a week: the most urgent on the main button, the rest behind the other one. */
export function TrainingPlanWeekFooter(props: TrainingPlanWeekFooterProps) {
  const { t } = useTranslation();
  const { busy, notice, retryMessage, onBack } = props;
  const [isMoreOpen, setIsMoreOpen] = useState(false);
  const { main, leadsBack, more } = useWeekButtons(props);
  return (
    <>
      <FooterNotes retryMessage={retryMessage} notice={notice} />
      <FormActionBar
        mainLabel={main.label}
        onMain={main.onPress}
        mainDisabled={busy !== null}
        onBack={leadsBack ? undefined : onBack}
        onMore={more.length > 0 ? () => setIsMoreOpen(true) : undefined}
        moreAccessibilityLabel={t("trainings.plan.moreActions")}
      />
      <ActionsSheet
        visible={isMoreOpen}
        title={t("trainings.plan.moreActions")}
        actions={more}
        onClose={() => setIsMoreOpen(false)}
      />
    </>
  );
}

function useWeekButtons({ actions, sync, busy, onBack }: TrainingPlanWeekFooterProps) {
  const { t } = useTranslation();
  const { tabTint } = useColors();
  const sparkles = <Sparkles size={20} color={tabTint} />;
  const summarize = actions && {
    label: t(actions.hasSummary ? "trainings.plan.resummarize" : "trainings.plan.summarize"),
    icon: sparkles,
    onPress: actions.onSummarize,
  };
  const leave = { label: t("common.gotIt"), onPress: onBack };
  const write = useWriteButton(actions?.onRetry, sync);
  // The main button is off meanwhile, so the back button stays.
  if (busy !== null) return { main: summarize ?? leave, leadsBack: false, more: [] };

  const more: ActionSheetItem[] = [];
  if (write && summarize) more.push(summarize);
  if (actions?.onRegenerate) {
    const onPress = actions.onRegenerate;
    more.push({ label: t("trainings.plan.regenerate"), icon: sparkles, onPress });
  }
  if (sync?.synced) {
    const icon = <CloudOff size={20} color={tabTint} />;
    more.push({ label: t("trainings.plan.clearSynced"), icon, onPress: sync.onClearSynced });
  }
  const main = write ?? summarize;
  return { main: main ?? leave, leadsBack: !main, more };
}

/** For a week that still has to be written to intervals.icu. */
function useWriteButton(onRetry?: () => void, sync?: TrainingPlanWeekFooterProps["sync"]) {
  const { t } = useTranslation();
  if (onRetry) return { label: t("trainings.plan.retryWrite"), onPress: onRetry };
  if (!sync || sync.synced) return undefined;
  const label = t(sync.connected ? "trainings.plan.syncWeek" : "trainings.plan.connectIntervals");
  return { label, onPress: sync.onSync };
}

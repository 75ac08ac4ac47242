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
        onBack={leadsBack && busy === null ? undefined : onBack}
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
  const isIdle = busy === null;

  const retry = isIdle && actions?.onRetry;
  const writes = isIdle && !retry && sync?.synced === false && sync;
  const summarize = actions && {
    label: t(actions.hasSummary ? "trainings.plan.resummarize" : "trainings.plan.summarize"),
    icon: sparkles,
    onPress: actions.onSummarize,
  };
  const regenerate = isIdle && actions?.onRegenerate;
  const clear = isIdle && sync?.synced && sync.onClearSynced;
  const more: (ActionSheetItem | false | undefined)[] = [
    (retry || writes) && summarize,
    regenerate && { label: t("trainings.plan.regenerate"), icon: sparkles, onPress: regenerate },
    clear && {
      label: t("trainings.plan.clearSynced"),
      icon: <CloudOff size={20} color={tabTint} />,
      onPress: clear,
    },
  ];

  const write = writes && {
    label: t(writes.connected ? "trainings.plan.syncWeek" : "trainings.plan.connectIntervals"),
    onPress: writes.onSync,
  };
  const urgent = retry ? { label: t("trainings.plan.retryWrite"), onPress: retry } : write;
  const main = urgent || summarize;
  return {
    main: main || { label: t("common.gotIt"), onPress: onBack },
    leadsBack: !main,
    more: more.filter((item) => typeof item === "object"),
  };
}

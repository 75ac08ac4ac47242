import { router } from "expo-router";
import History from "lucide-react-native/icons/history";
import Pause from "lucide-react-native/icons/pause";
import Play from "lucide-react-native/icons/play";
import { useMemo, useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { calcCutStatus } from "@/diet/cut/calcCutStatus";
import { useDeficitPhases } from "@/diet/cut/useDeficitPhases";
import { useDeficitPhasesStore } from "@/diet/cut/useDeficitPhasesStore";
import { useToday } from "@/diet/day/useToday";
import type { Profile } from "@/records/profile";
import type { ModeSheetProps } from "@/today/modes/modeSheet.types";
import { DateField } from "@/ui/forms/DateField";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { HelpButton } from "@/ui/help/HelpButton";
import { type ActionSheetItem, ActionsSheet } from "@/ui/overlays/ActionsSheet";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { confirm } from "@/ui/overlays/confirm";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { useColors } from "@/ui/theme/theme";
import { useHeld } from "@/ui/useHeld";
import { atLocalNoon, todayISO } from "@/values/dates";
import { CutHelpSheet } from "./CutHelpSheet";
import { CutPhaseFields } from "./CutPhaseFields";
import { CutStatusNotes } from "./CutStatusNotes";

interface CutPhaseSheetProps extends ModeSheetProps {
  /** The day whose state is told; today without it. */
  date?: string;
}

/** Starts, pauses, plans and ends a cut. */
export const CutPhaseSheet = startingAfresh(function CutPhaseSheet({
  visible,
  onUpdate,
  onClose,
  ...props
}: CutPhaseSheetProps) {
  const { t } = useTranslation();
  const { dangerStrong } = useColors();
  const db = useDatabase();
  const { save, isSaving } = useSaveGuard(async (change: () => Promise<void>) => {
    await change();
    return onClose;
  });
  const cut = useHeld(useCut(props.profile, props.date), isSaving || !visible);
  const { profile, status, isRunningToday } = cut;
  const [startDate, setStartDate] = useState(todayISO);
  const [isMoreVisible, setIsMoreVisible] = useState(false);

  const { start, stop, startBreak, endBreak } = useDeficitPhasesStore.getState();
  const deficitKcal = profile.deficit_kcal ?? 0;
  const askToStop = async () => {
    const isSure = await confirm({
      title: t("cutPhase.endCutTitle"),
      message: t("cutPhase.endCutMessage"),
      confirmLabel: t("cutPhase.endCutConfirm"),
    });
    if (isSure) await save(() => stop(db));
  };
  const actions = useMoreActions(cut, {
    startBreak: () => save(() => startBreak(db)),
    endBreak: () => save(() => endBreak(db, deficitKcal)),
    viewHistory: () => {
      onClose();
      router.push("/deficit-history");
    },
  });

  return (
    <>
      <BottomSheet
        visible={visible}
        title={t("cutPhase.sheetTitle")}
        headerRight={<HelpButton sheetKey="cutPhase" size={13} compact />}
        onClose={onClose}
        saving={isSaving}
        footer={
          <FormActionBar
            {...(isRunningToday
              ? {
                  mainLabel: t("cutPhase.stopButton"),
                  mainColor: dangerStrong,
                  onMain: askToStop,
                }
              : {
                  mainLabel: t("cutPhase.startButton"),
                  mainDisabled: deficitKcal <= 0,
                  onMain: () => save(() => start(db, deficitKcal, startDate, profile)),
                })}
            mainLoading={isSaving}
            onBack={onClose}
            backAccessibilityLabel={t("common.cancel")}
            onMore={actions.length > 0 ? () => setIsMoreVisible(true) : undefined}
            moreAccessibilityLabel={t("cutPhase.moreActions")}
          />
        }
      >
        <View className="gap-4">
          <CutStatusNotes {...cut} />
          {!isRunningToday && (
            <DateField
              label={t("cutPhase.startedOn")}
              value={startDate}
              onChange={setStartDate}
              maximumDate={atLocalNoon(todayISO())}
            />
          )}
          {status.phase !== "maintenance" && (
            <CutPhaseFields profile={profile} onUpdate={onUpdate} />
          )}
        </View>
      </BottomSheet>
      <ActionsSheet
        visible={isMoreVisible}
        title={t("cutPhase.moreActions")}
        actions={actions}
        onClose={() => setIsMoreVisible(false)}
      />
      <CutHelpSheet />
    </>
  );
});

type ShownCut = ReturnType<typeof useCut>;

/** The cut on the shown day, and whether there is one to stop: that is always today's. */
function useCut(profile: Profile, shownDate?: string) {
  const phases = useDeficitPhases();
  const today = useToday();
  const date = shownDate ?? today;
  return useMemo(
    () => ({
      profile,
      date,
      isToday: date === today,
      status: calcCutStatus(phases, profile, date),
      isRunningToday: calcCutStatus(phases, profile, today).phase !== "off",
    }),
    [phases, profile, date, today],
  );
}

function useMoreActions(
  { status, isToday, profile }: ShownCut,
  run: Record<"startBreak" | "endBreak" | "viewHistory", () => void>,
): ActionSheetItem[] {
  const { t } = useTranslation();
  const { text } = useColors();
  if (status.phase === "off") return [];
  const actions: ActionSheetItem[] = [];
  if (isToday && status.reason === "diet_break") {
    actions.push({
      label: t("cutPhase.endBreakButton"),
      icon: <Play size={20} color={text} />,
      onPress: run.endBreak,
    });
  }
  if (isToday && status.phase === "cut" && profile.cut_breaks_enabled) {
    actions.push({
      label: t("cutPhase.startBreakButton"),
      icon: <Pause size={20} color={text} />,
      onPress: run.startBreak,
    });
  }
  actions.push({
    label: t("cutPhase.viewHistory"),
    icon: <History size={20} color={text} />,
    onPress: run.viewHistory,
    separatorBefore: actions.length > 0,
  });
  return actions;
}

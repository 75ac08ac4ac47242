import type { TFunction } from "i18next";
import { useTranslation } from "react-i18next";
import { Text } from "react-native";
import { type CutStatus, cutPlan } from "@/diet/cut/calcCutStatus";
import { exceedsSafeLossRate } from "@/diet/cut/calcWeeklyLossPct";
import { afterRecoverySteps } from "@/diet/modes/nextSteps";
import { resolveModeReason } from "@/diet/modes/windowModes";
import { localNumber } from "@/i18n/localNumber";
import type { Profile } from "@/records/profile";
import { NextStepsList } from "@/today/modes/NextStepsList";
import { MutedText } from "@/ui/MutedText";
import { useWeeklyLossPct } from "./useWeeklyLossPct";

interface CutStatusNotesProps {
  profile: Profile;
  date: string;
  status: CutStatus;
}

/** Where the cut stands on a day, and what to consider now. */
export function CutStatusNotes({ profile, date, status }: CutStatusNotesProps) {
  const { t } = useTranslation();
  const { phase, reason, breakOver, suggestBreak, suggestEnd } = status;
  const isPaused = phase === "maintenance";
  const isResting = reason === "recovery" || reason === "illness";
  return (
    <>
      {reason === "pre_event" && <MutedText>{t("cutPhase.hintPreEvent")}</MutedText>}
      {!isPaused && resolveModeReason(profile, date) === "pre_event" && (
        <MutedText>{t("cutPhase.hintPreEventIdle")}</MutedText>
      )}
      <Text className="text-base font-semibold text-foreground">
        {headingOf(status, profile, t)}
      </Text>
      {isResting && (
        <NextStepsList steps={afterRecoverySteps(profile, status)} headingKey="recoveryMode.next" />
      )}
      {breakOver && <MutedText>{t("cutPhase.hintBreakOver")}</MutedText>}
      {suggestBreak && <MutedText>{t("cutPhase.hintBreak")}</MutedText>}
      {suggestEnd && <MutedText>{t("cutPhase.hintEnd")}</MutedText>}
      {!isPaused && <LossWarning />}
    </>
  );
}

function headingOf(
  { phase, reason, breakDay, deficitWeek, plannedWeeks }: CutStatus,
  profile: Profile,
  t: TFunction,
): string {
  if (phase === "off") return t("cutPhase.statusIdle");
  if (phase === "cut") return t("cutPhase.statusWeek", { week: deficitWeek, total: plannedWeeks });
  if (reason === "diet_break" || reason === null) {
    return t("cutPhase.statusBreak", { day: breakDay, total: cutPlan(profile).breakDays });
  }
  return t("cutPhase.statusMaintenance", { reason: t(`cutPhase.reason.${reason}`), day: breakDay });
}

function LossWarning() {
  const { t } = useTranslation();
  const lossPct = useWeeklyLossPct();
  if (lossPct === null || !exceedsSafeLossRate(lossPct)) return null;
  return (
    <Text className="text-sm leading-5 text-danger">
      {t("cutPhase.lossWarning", { pct: localNumber(lossPct.toFixed(1)) })}
    </Text>
  );
}

import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { NextStep } from "@/diet/modes/nextSteps";
import { RECOVERY_DAYS_DEFAULT } from "@/diet/modes/recoveryMode";
import type { Profile } from "@/records/profile";
import { Button } from "@/ui/Button";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { MutedText } from "@/ui/MutedText";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { useHeld } from "@/ui/useHeld";
import { fmtDateInSentence, todayISO, toLocale } from "@/values/dates";
import { UNKNOWN } from "@/values/numbers";
import type { ModeSheetProps } from "./modeSheet.types";
import { NextStepsList } from "./NextStepsList";
import { RecoveryModeFields } from "./RecoveryModeFields";
import {
  endRecoveryPatch,
  illnessPatch,
  readRecoveryDays,
  recoveryFromTodayPatch,
} from "./recoveryPatches";

type Reason = "workout" | "illness";

interface RecoveryModeSheetProps extends ModeSheetProps {
  reason: Reason;
  nextSteps?: readonly NextStep[];
}

/** Switches recovery on or off, after hard training or for an illness. */
export const RecoveryModeSheet = startingAfresh(function RecoveryModeSheet(
  props: RecoveryModeSheetProps,
) {
  const { visible, onUpdate, onClose } = props;
  const { t, i18n } = useTranslation();
  const { save, isSaving } = useSaveGuard(async (patch: Partial<Profile>) => {
    await onUpdate(patch);
    return onClose;
  });
  const { profile, reason, nextSteps = [] } = useHeld(props, isSaving || !visible);
  const [enabled, setEnabled] = useState(false);
  const [daysText, setDaysText] = useState(String(profile.recovery_days ?? RECOVERY_DAYS_DEFAULT));

  const runningReason = runningReasonOf(profile);
  const isActive = runningReason === reason;
  const days = readRecoveryDays(daysText);
  const since = profile.recovery_start_date ?? UNKNOWN;
  const until = profile.recovery_end_date ?? UNKNOWN;
  const inWords = (date: string) => fmtDateInSentence(date, toLocale(i18n.language));
  const enable = () => {
    if (reason === "illness") save(illnessPatch(todayISO()));
    else if (days !== null) save(recoveryFromTodayPatch(todayISO(), days));
  };

  return (
    <BottomSheet
      visible={visible}
      title={t(TITLE_KEYS[reason][isActive ? "active" : "inactive"])}
      onClose={onClose}
      saving={isSaving}
      footer={
        !isActive && (
          <FormActionBar
            mainLabel={t("recoveryMode.enableButton")}
            mainLoading={isSaving}
            mainDisabled={!enabled || (reason === "workout" && days === null)}
            onMain={enable}
            onBack={onClose}
            backAccessibilityLabel={t("common.cancel")}
          />
        )
      }
    >
      <View className="gap-4">
        {reason === "illness" && <MutedText>{t("recoveryMode.illnessBody")}</MutedText>}
        {isActive ? (
          <>
            <Text className="text-[15px] leading-5 text-foreground">
              {reason === "illness"
                ? t("recoveryMode.statusActiveSince", { date: inWords(since) })
                : t("recoveryMode.statusEndsOn", { date: inWords(until) })}
            </Text>
            <NextStepsList steps={nextSteps} headingKey="recoveryMode.next" />
            <Button
              variant="destructive"
              label={t(
                reason === "illness" ? "recoveryMode.endIllness" : "recoveryMode.endRecovery",
              )}
              loading={isSaving}
              onPress={() => save(endRecoveryPatch(profile, todayISO()))}
            />
          </>
        ) : (
          <>
            {runningReason && (
              <Text className="text-sm leading-5 text-warning">
                {t(REPLACES_KEYS[runningReason])}
              </Text>
            )}
            <RecoveryModeFields
              enabled={enabled}
              onEnabledChange={setEnabled}
              daysText={daysText}
              onDaysTextChange={setDaysText}
              showDays={reason === "workout"}
              toggleLabelKey={TOGGLE_KEYS[reason]}
            />
          </>
        )}
      </View>
    </BottomSheet>
  );
});

function runningReasonOf({ recovery_mode_active, recovery_reason }: Profile): Reason | null {
  if (!recovery_mode_active) return null;
  return recovery_reason === "illness" ? "illness" : "workout";
}

const TITLE_KEYS = {
  workout: {
    active: "recoveryMode.statusActiveWorkout",
    inactive: "recoveryMode.statusInactiveWorkout",
  },
  illness: {
    active: "recoveryMode.statusActiveIllness",
    inactive: "recoveryMode.statusInactiveIllness",
  },
} as const;

const REPLACES_KEYS = {
  workout: "recoveryMode.replacesRecovery",
  illness: "recoveryMode.replacesIllness",
} as const;

const TOGGLE_KEYS = {
  workout: "recoveryMode.enableToggle",
  illness: "recoveryMode.enableToggleIllness",
} as const;

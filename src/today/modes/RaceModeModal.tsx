import { useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { RECOVERY_DAYS_DEFAULT } from "@/diet/modes/recoveryMode";
import { Button } from "@/ui/Button";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { MutedText } from "@/ui/MutedText";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { useHeld } from "@/ui/useHeld";
import { roundWhole } from "@/values/numbers";
import { RecoveryModeFields } from "./RecoveryModeFields";
import { readRecoveryDays } from "./recoveryPatches";

interface RaceModeModalProps {
  visible: boolean;
  burnedKcal: number;
  /** However the sheet is closed, also after recovery was enabled. */
  onDismiss: () => void;
  /** Saves a recovery that starts tomorrow, and rejects when that fails. */
  onEnableRecovery: (days: number) => Promise<void>;
}

/** Says that a very hard day has no targets, and offers recovery after it. */
export const RaceModeModal = startingAfresh(function RaceModeModal(props: RaceModeModalProps) {
  const { visible, onDismiss, onEnableRecovery } = props;
  const { t } = useTranslation();
  const { burnedKcal } = useHeld(props, !visible);
  const [enabled, setEnabled] = useState(false);
  const [daysText, setDaysText] = useState(String(RECOVERY_DAYS_DEFAULT));
  const days = readRecoveryDays(daysText);

  const { save, isSaving } = useSaveGuard(async () => {
    if (days === null) return false;
    await onEnableRecovery(days);
    return onDismiss;
  });

  return (
    <BottomSheet
      visible={visible}
      title={t("raceMode.modalTitle")}
      onClose={onDismiss}
      saving={isSaving}
      footer={
        <View className="gap-2">
          {enabled && (
            <Button
              label={t("recoveryMode.enableButton")}
              disabled={days === null}
              loading={isSaving}
              onPress={() => save()}
            />
          )}
          <Button variant="ghost" label={t("common.gotIt")} onPress={onDismiss} />
        </View>
      }
    >
      <View className="gap-3">
        <MutedText>{t("raceMode.modalBody", { kcal: roundWhole(burnedKcal) })}</MutedText>
        <RecoveryModeFields
          enabled={enabled}
          onEnabledChange={setEnabled}
          daysText={daysText}
          onDaysTextChange={setDaysText}
        />
        {enabled && <MutedText size="fine">{t("recoveryMode.startsTomorrowNote")}</MutedText>}
      </View>
    </BottomSheet>
  );
});

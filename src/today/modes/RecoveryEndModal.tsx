import { useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { Button } from "@/ui/Button";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { MutedText } from "@/ui/MutedText";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { useHeld } from "@/ui/useHeld";

interface RecoveryEndModalProps {
  /** Turns false with the answer that `onKeep` and `onResume` save. */
  visible: boolean;
  recoveryDays: number;
  /** Lets recovery go on today, and rejects when that fails. */
  onKeep: () => Promise<void>;
  /** Ends recovery, and rejects when that fails. */
  onResume: () => Promise<void>;
}

/** Asks whether a recovery whose days are over shall end. To close the sheet means to keep it. */
export const RecoveryEndModal = startingAfresh(function RecoveryEndModal(
  props: RecoveryEndModalProps,
) {
  const { visible, onKeep, onResume } = props;
  const { t } = useTranslation();
  const { recoveryDays } = useHeld(props, !visible);
  const [isClosed, setIsClosed] = useState(false);
  const { save, isSaving } = useSaveGuard(async (answer: () => Promise<void>) => {
    await answer();
    return false;
  });
  /** A sheet that was dragged out of sight must not wait there for the write. */
  const close = async () => {
    setIsClosed(true);
    await save(onKeep);
    setIsClosed(false);
  };

  return (
    <BottomSheet
      visible={visible && !isClosed}
      title={t("recoveryMode.endModalTitle")}
      onClose={close}
      saving={isSaving}
      footer={
        <View className="gap-2">
          <Button
            variant="destructive"
            label={t("recoveryMode.endRecovery")}
            disabled={isSaving}
            onPress={() => save(onResume)}
          />
          <Button
            variant="secondary"
            label={t("recoveryMode.keepRecovery")}
            disabled={isSaving}
            onPress={() => save(onKeep)}
          />
        </View>
      }
    >
      <MutedText>{t("recoveryMode.endModalBody", { count: recoveryDays })}</MutedText>
    </BottomSheet>
  );
});

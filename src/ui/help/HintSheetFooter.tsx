import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { Button } from "@/ui/Button";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { type HintId, useHint } from "./hints";

interface HintSheetFooterProps {
  hintId: HintId;
  onClose: () => void;
  /** Stands above the switch. */
  children?: ReactNode;
}

export function HintSheetFooter({ hintId, onClose, children }: HintSheetFooterProps) {
  const { t } = useTranslation();
  const { isDismissed, setDismissed } = useHint(hintId);
  return (
    <View className="gap-2">
      {children}
      <SwitchRow
        className="py-1"
        title={t("common.doNotShowAgain")}
        value={isDismissed}
        onValueChange={setDismissed}
      />
      <Button size="md" label={t("common.gotIt")} onPress={onClose} />
    </View>
  );
}

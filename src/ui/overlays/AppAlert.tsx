import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { Button } from "@/ui/Button";
import { DialogFrame } from "./DialogFrame";

interface AppAlertProps {
  /** By default while there is a message. */
  visible?: boolean;
  title?: string;
  message?: string | null;
  /** "Got it" without it. */
  buttonLabel?: string;
  onClose: () => void;
}

/** A message with one button. `useAppAlert` keeps what it shows. */
export function AppAlert({
  message = null,
  visible = message !== null,
  title,
  buttonLabel,
  onClose,
}: AppAlertProps) {
  const { t } = useTranslation();
  return (
    <DialogFrame visible={visible} title={title} message={message ?? ""} onDismiss={onClose}>
      <View className="mt-6">
        <Button label={buttonLabel ?? t("common.gotIt")} onPress={onClose} />
      </View>
    </DialogFrame>
  );
}

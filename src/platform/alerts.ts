import { Alert } from "react-native";
import { type Alerts, OK_BUTTONS } from "./alerts.types";

export const alerts: Alerts = {
  show: (title, message, buttons = OK_BUTTONS) =>
    new Promise((resolve) => {
      const cancel = buttons.find((button) => button.isCancel);
      Alert.alert(
        title,
        message,
        buttons.map(({ key, label, isCancel }) => ({
          text: label,
          style: isCancel ? "cancel" : "default",
          onPress: () => resolve(key),
        })),
        { cancelable: cancel !== undefined, onDismiss: () => cancel && resolve(cancel.key) },
      );
    }),
};

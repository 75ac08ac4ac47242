import { type AlertButton, type Alerts, OK_BUTTONS } from "./alerts.types";

/** The browser names its buttons itself: "OK" stands for the button that is not the cancel button. */
export const alerts: Alerts = {
  show: async (title, message, buttons = OK_BUTTONS) => {
    const text = [title, message].filter(Boolean).join("\n\n");
    const cancel = buttons.find((button) => button.isCancel) ?? (buttons[0] as AlertButton);
    const confirm = buttons.find((button) => button !== cancel);
    if (confirm) return window.confirm(text) ? confirm.key : cancel.key;
    window.alert(text);
    return cancel.key;
  },
};

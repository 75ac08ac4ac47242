import { type AlertButton, type Alerts, OK_BUTTONS } from "./alerts.types";

/** The dialogs shown so far; a test empties the list when it starts. */
export const shownAlerts: { title: string; message: string; buttons: readonly AlertButton[] }[] =
  [];

let answer: string | null = null;

export const alerts: Alerts = {
  show: async (title, message, buttons = OK_BUTTONS) => {
    shownAlerts.push({ title, message, buttons });
    const pressed = buttons.find((button) => button.key === answer) ?? (buttons[0] as AlertButton);
    return pressed.key;
  },
};

/** Sets the button that the user presses from now on, where a dialog has it; otherwise the first. */
export function answerAlertsWith(key: string | null) {
  answer = key;
}

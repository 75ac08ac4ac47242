export interface AlertButton {
  key: string;
  label: string;
  /** Whether leaving the dialog without a button counts as this one. */
  isCancel?: boolean;
}

export interface Alerts {
  /**
   * Shows the system's dialog with one or two buttons, a single "OK" when none are given, and
   * resolves with the key of the pressed one.
   */
  show(title: string, message: string, buttons?: readonly AlertButton[]): Promise<string>;
}

export const OK_BUTTONS: readonly AlertButton[] = [{ key: "ok", label: "OK", isCancel: true }];

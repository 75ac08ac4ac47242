import { useCallback, useState } from "react";

export type ShowAlert = (message: string, title?: string) => void;

/**
 * What a screen's `AppAlert` shows:
 *
 *     const { alert, showAlert, clearAlert } = useAppAlert();
 *     <AppAlert {...alert} onClose={clearAlert} />
 */
export function useAppAlert() {
  const [alert, setAlert] = useState<{ title?: string; message: string } | null>(null);
  const showAlert: ShowAlert = useCallback((message, title) => setAlert({ title, message }), []);
  const clearAlert = useCallback(() => setAlert(null), []);
  return { alert, alertMsg: alert?.message ?? null, showAlert, clearAlert };
}

import { useCallback, useState } from "react";

/** What a screen's `AppAlert` shows: it is visible while there is an `alertMsg`. */
export function useAppAlert() {
  const [alert, setAlert] = useState<{ title?: string; message: string } | null>(null);
  const showAlert = useCallback(
    (message: string, title?: string) => setAlert({ title, message }),
    [],
  );
  const clearAlert = useCallback(() => setAlert(null), []);
  return { alert, alertMsg: alert?.message ?? null, showAlert, clearAlert };
}

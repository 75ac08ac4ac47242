import { useCallback, useState } from "react";

/**
 * What a screen's `AppAlert` shows:
 *
 *     const { alert, alertMsg, showAlert, clearAlert } = useAppAlert();
 *     <AppAlert
 *       visible={alertMsg !== null}
 *       title={alert?.title}
 *       message={alertMsg ?? ""}
 *       onClose={clearAlert}
 *     />
 */
export function useAppAlert() {
  const [alert, setAlert] = useState<{ title?: string; message: string } | null>(null);
  const showAlert = useCallback(
    (message: string, title?: string) => setAlert({ title, message }),
    [],
  );
  const clearAlert = useCallback(() => setAlert(null), []);
  return { alert, alertMsg: alert?.message ?? null, showAlert, clearAlert };
}

import { useCallback, useState } from "react";

/**
 * Opens a sheet for one of several records, which a closed sheet still shows while it slides out:
 *
 *     const { visible, subject, open, close } = useSheetOpening<Reminder | null>(null);
 *     <Button label={t("common.edit")} onPress={() => open(reminder)} />
 *     <ReminderSheet visible={visible} reminder={subject} onClose={close} />
 */
export function useSheetOpening<Subject>(initialSubject: Subject) {
  const [state, setState] = useState({ visible: false, subject: initialSubject });
  const open = useCallback(
    (subject: Subject) =>
      // The second tap of a double tap may come before the sheet.
      setState((current) => (current.visible ? current : { visible: true, subject })),
    [],
  );
  const close = useCallback(() => setState((current) => ({ ...current, visible: false })), []);
  return { ...state, open, close };
}

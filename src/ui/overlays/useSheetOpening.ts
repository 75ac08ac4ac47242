import { useCallback, useState } from "react";

/**
 * Opens and closes a sheet with a form. With `opening` as its key the form starts afresh each time,
 * and a closed sheet still shows what it held while it slides out.
 *
 *     const { opening, visible, subject, open, close } = useSheetOpening<Reminder | null>(null);
 *     <Button label={t("common.edit")} onPress={() => open(reminder)} />
 *     <ReminderSheet key={opening} visible={visible} reminder={subject} onClose={close} />
 */
export function useSheetOpening<Subject>(initialSubject: Subject) {
  const [state, setState] = useState({
    opening: 0,
    visible: false,
    subject: initialSubject,
  });
  const open = useCallback(
    (subject: Subject) =>
      setState((current) =>
        // The second tap of a double tap may come before the sheet.
        current.visible ? current : { opening: current.opening + 1, visible: true, subject },
      ),
    [],
  );
  const close = useCallback(() => setState((current) => ({ ...current, visible: false })), []);
  return { ...state, open, close };
}

import { FieldHelpSheet } from "@/ui/help/FieldHelpSheet";
import type { HelpSheetKey } from "@/ui/help/helpSheets";
import { AppAlert } from "@/ui/overlays/AppAlert";

interface AddFormSheetsProps {
  /** Names the help sheet and the section of its texts. */
  screenKey: HelpSheetKey;
  fieldKeys: readonly string[];
  alertMsg: string | null;
  clearAlert: () => void;
}

/** What every add form shows over itself: its help and its alerts. */
export function AddFormSheets({ screenKey, fieldKeys, alertMsg, clearAlert }: AddFormSheetsProps) {
  return (
    <>
      <FieldHelpSheet
        sheetKey={screenKey}
        titleKey={`${screenKey}.helpSheetTitle`}
        i18nNamespacePrefix={screenKey}
        fieldKeys={fieldKeys}
      />
      <AppAlert visible={Boolean(alertMsg)} message={alertMsg} onClose={clearAlert} />
    </>
  );
}

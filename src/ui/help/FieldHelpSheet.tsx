import { HelpSheet, type HelpSheetProps } from "./HelpSheet";
import { type HelpSheetKey, useHelpSheetStore } from "./helpSheets";

interface FieldHelpSheetProps extends Omit<HelpSheetProps, "visible" | "onClose"> {
  sheetKey: HelpSheetKey;
}

/**
 * Explains the fields of one screen. It opens through its key, mostly from a `HelpButton`.
 *
 *     <HelpButton sheetKey="reminders" />
 *     <FieldHelpSheet
 *       sheetKey="reminders"
 *       titleKey="notifications.helpSheetTitle"
 *       i18nNamespacePrefix="notifications"
 *       fieldKeys={["reminderLabel", "hourly"]}
 *     />
 */
export function FieldHelpSheet({ sheetKey, ...help }: FieldHelpSheetProps) {
  const visible = useHelpSheetStore((state) => state.active === sheetKey);
  const closeOwn = () => {
    const { active, close } = useHelpSheetStore.getState();
    if (active === sheetKey) close();
  };
  return <HelpSheet {...help} visible={visible} onClose={closeOwn} />;
}

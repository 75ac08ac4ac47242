import { type ReactNode, useEffect } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { Button } from "@/ui/Button";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { HelpTexts } from "./HelpTexts";
import { type HelpSheetKey, useHelpSheetStore } from "./helpSheets";

interface FieldHelpSheetProps {
  sheetKey: HelpSheetKey;
  titleKey: string;
  /** The fields' texts lie at "<prefix>.help.<field>.title" and ".body". */
  i18nNamespacePrefix: string;
  fieldKeys: readonly string[];
  intro?: string;
  footer?: ReactNode;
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
export function FieldHelpSheet({
  sheetKey,
  titleKey,
  i18nNamespacePrefix,
  fieldKeys,
  intro,
  footer,
}: FieldHelpSheetProps) {
  const { t } = useTranslation();
  const translate = t as (key: string) => string;
  const visible = useHelpSheetStore((state) => state.active === sheetKey);
  const { close } = useHelpSheetStore.getState();
  useEffect(
    () => () => {
      // Left open, it would open by itself at the next visit of its screen.
      if (useHelpSheetStore.getState().active === sheetKey) close();
    },
    [sheetKey, close],
  );
  return (
    <BottomSheet
      visible={visible}
      title={translate(titleKey)}
      onClose={close}
      footer={<Button size="md" label={t("common.gotIt")} onPress={close} />}
    >
      <View className="gap-4">
        {intro ? <Text className="text-sm leading-5 text-muted">{intro}</Text> : null}
        <HelpTexts i18nNamespacePrefix={i18nNamespacePrefix} fieldKeys={fieldKeys} />
        {footer}
      </View>
    </BottomSheet>
  );
}

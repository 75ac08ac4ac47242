import { type ReactNode, useEffect } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { Button } from "@/ui/Button";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { useStableCallback } from "@/ui/useStableCallback";

export interface HelpSheetProps {
  visible: boolean;
  onClose: () => void;
  titleKey: string;
  /** The fields' texts lie at "<prefix>.help.<field>.title" and ".body". */
  i18nNamespacePrefix: string;
  fieldKeys: readonly string[];
  intro?: string;
  footer?: ReactNode;
}

/** Explains fields, whatever has opened it. */
export function HelpSheet(props: HelpSheetProps) {
  const { visible, onClose, titleKey, i18nNamespacePrefix, fieldKeys, intro, footer } = props;
  const { t } = useTranslation();
  const translate = t as (key: string) => string;
  // Left open, it would open by itself at the next visit of its screen.
  const closeAtEnd = useStableCallback(onClose);
  useEffect(() => closeAtEnd, [closeAtEnd]);
  return (
    <BottomSheet
      visible={visible}
      title={translate(titleKey)}
      onClose={onClose}
      footer={<Button size="md" label={t("common.gotIt")} onPress={onClose} />}
    >
      <View className="gap-4">
        {intro ? <Text className="text-sm leading-5 text-muted">{intro}</Text> : null}
        {fieldKeys.map((field) => (
          <View key={field} className="gap-1">
            <Text className="text-[15px] font-semibold leading-5 text-foreground">
              {translate(`${i18nNamespacePrefix}.help.${field}.title`)}
            </Text>
            <Text className="text-sm leading-5 text-muted">
              {translate(`${i18nNamespacePrefix}.help.${field}.body`)}
            </Text>
          </View>
        ))}
        {footer}
      </View>
    </BottomSheet>
  );
}

import type { ParseKeys } from "i18next";
import { type ReactNode, useEffect } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { Button } from "@/ui/Button";
import { MutedText } from "@/ui/MutedText";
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
export function HelpSheet({ visible, onClose, titleKey, ...help }: HelpSheetProps) {
  const { t } = useTranslation();
  // Left open, it would open by itself at the next visit of its screen.
  const closeAtEnd = useStableCallback(onClose);
  useEffect(() => closeAtEnd, [closeAtEnd]);
  return (
    <BottomSheet
      visible={visible}
      title={t(titleKey as ParseKeys)}
      onClose={onClose}
      footer={<Button size="md" label={t("common.gotIt")} onPress={onClose} />}
    >
      <HelpTexts {...help} />
    </BottomSheet>
  );
}

/** A component of its own: a form is drawn at each keystroke, and needs no texts for a closed sheet. */
function HelpTexts({
  i18nNamespacePrefix,
  fieldKeys,
  intro,
  footer,
}: Omit<HelpSheetProps, "visible" | "onClose" | "titleKey">) {
  const { t } = useTranslation();
  const textOf = (field: string, part: "title" | "body") =>
    t(`${i18nNamespacePrefix}.help.${field}.${part}` as ParseKeys);
  return (
    <View className="gap-4">
      {intro ? <MutedText>{intro}</MutedText> : null}
      {fieldKeys.map((field) => (
        <View key={field} className="gap-1">
          <Text
            accessibilityRole="header"
            className="text-[15px] font-semibold leading-5 text-foreground"
          >
            {textOf(field, "title")}
          </Text>
          <MutedText>{textOf(field, "body")}</MutedText>
        </View>
      ))}
      {footer}
    </View>
  );
}

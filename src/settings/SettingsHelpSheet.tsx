import { useEffect } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { appInfo } from "@/platform/appInfo";
import { getAppVersion } from "@/shell/getAppVersion";
import { isScreenBuilt } from "@/shell/isScreenBuilt";
import { Button } from "@/ui/Button";
import { HelpTexts } from "@/ui/help/HelpTexts";
import { Divider } from "@/ui/lists/Divider";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { type SettingsTab, useSettingsHelpStore } from "./useSettingsHelpStore";

const ITEMS: Record<SettingsTab, readonly string[]> = {
  general: [
    "theme",
    "accentColor",
    "language",
    "swipeAction",
    "plusLongPressAction",
    "profileLongPressAction",
    "smartCarryOver",
    "notifications",
    "mealTags",
  ],
  integrations: ["intervalsIcu", ...(isScreenBuilt("/ai-providers") ? ["aiProviders"] : [])],
};

/** Explains the settings of the tab in view. */
export function SettingsHelpSheet() {
  const { t } = useTranslation();
  const { visible, section, close } = useSettingsHelpStore();
  // Left open, it would open by itself at the next visit.
  useEffect(() => close, [close]);
  return (
    <BottomSheet
      visible={visible}
      title={t("settings.helpSheetTitle")}
      onClose={close}
      footer={<Button size="md" label={t("common.gotIt")} onPress={close} />}
    >
      <HelpTexts i18nNamespacePrefix="settings" fieldKeys={ITEMS[section]} />
      <Divider className="my-4" />
      <View className="flex-row justify-between gap-4">
        <Text className="shrink text-sm text-muted">{appInfo.name}</Text>
        <Text className="text-sm text-muted">
          {t("settings.version")} {versionText()}
        </Text>
      </View>
    </BottomSheet>
  );
}

function versionText(): string {
  const { nativeVersion, nativeBuild } = appInfo;
  const build = nativeVersion && nativeBuild ? ` (${nativeBuild})` : "";
  return `${getAppVersion()}${build}`;
}

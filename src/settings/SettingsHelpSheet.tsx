import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { appInfo } from "@/platform/appInfo";
import { getAppVersion } from "@/shell/updates/getAppVersion";
import { HelpSheet } from "@/ui/help/HelpSheet";
import { Divider } from "@/ui/lists/Divider";
import { type SettingsTab, useSettingsHelpStore } from "./useSettingsHelpStore";

const TOPICS: Record<SettingsTab, readonly string[]> = {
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
    "resetApp",
  ],
  data: ["exportImport", "autoBackup"],
  integrations: ["intervalsIcu", "aiProviders"],
};

/** Explains the settings of the tab in view. */
export function SettingsHelpSheet() {
  const { visible, section, close } = useSettingsHelpStore();
  return (
    <HelpSheet
      visible={visible}
      onClose={close}
      titleKey="settings.helpSheetTitle"
      i18nNamespacePrefix="settings"
      fieldKeys={TOPICS[section]}
      footer={<AppVersion />}
    />
  );
}

function AppVersion() {
  const { t } = useTranslation();
  return (
    <>
      <Divider />
      <View className="flex-row justify-between gap-4">
        <Text className="shrink text-sm text-muted">{appInfo.name}</Text>
        <Text className="text-sm text-muted">
          {t("settings.version")} {versionText()}
        </Text>
      </View>
    </>
  );
}

function versionText(): string {
  const { nativeVersion, nativeBuild } = appInfo;
  const build = nativeVersion && nativeBuild ? ` (${nativeBuild})` : "";
  return `${getAppVersion()}${build}`;
}

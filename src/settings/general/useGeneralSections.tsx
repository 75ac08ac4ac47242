import { router } from "expo-router";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import type { EditProfileConfig } from "@/body/profile/EditProfileModal";
import { useCarryOverStore } from "@/diet/targets/useCarryOverStore";
import { activeLanguage, LANGUAGE_LABELS } from "@/i18n/i18n";
import { useAccountId } from "@/platform/accountId";
import { useGestureActionStore } from "@/records/gestureActions";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { RowGroup } from "@/ui/lists/RowGroup";
import { ValueRow } from "@/ui/lists/ValueRow";
import { useThemeStore } from "@/ui/theme/theme";
import { AccentCard } from "./AccentCard";
import { GestureActionRow } from "./GestureActionRow";

export interface SettingsSection {
  key: string;
  title: string;
  content: ReactNode;
}

const THEMES = [
  { value: "light", labelKey: "settings.light" },
  { value: "dark", labelKey: "settings.dark" },
  { value: "system", labelKey: "settings.system" },
] as const;

/** `setEditConfig` opens the editor of a profile field. */
export function useGeneralSections(
  setEditConfig: (config: EditProfileConfig) => void,
): SettingsSection[] {
  const { t } = useTranslation();
  return [
    {
      key: "appearance",
      title: t("settings.appearance"),
      content: <Appearance setEditConfig={setEditConfig} />,
    },
    { key: "behavior", title: t("settings.sectionBehavior"), content: <Behavior /> },
    { key: "notifications", title: t("notifications.title"), content: <Notifications /> },
    {
      key: "tags",
      title: t("settings.sectionTags"),
      content: (
        <RowGroup>
          <ValueRow label={t("mealTags.manageTitle")} onPress={() => router.push("/manage-tags")} />
        </RowGroup>
      ),
    },
  ];
}

function Appearance({ setEditConfig }: { setEditConfig: (config: EditProfileConfig) => void }) {
  const { t } = useTranslation();
  const { theme, setTheme } = useThemeStore();
  const label = t("profile.language");
  return (
    <View className="gap-3">
      <SegmentedControl options={THEMES} value={theme} onChange={setTheme} />
      <AccentCard />
      <RowGroup>
        <ValueRow
          label={label}
          value={t(LANGUAGE_LABELS[activeLanguage()])}
          onPress={() => setEditConfig({ key: "language", type: "language", label })}
        />
      </RowGroup>
    </View>
  );
}

function Behavior() {
  const { t } = useTranslation();
  const carryOver = useCarryOverStore();
  const gestures = useGestureActionStore();
  return (
    <RowGroup>
      <SwitchRow
        title={t("settings.smartCarryOver")}
        subtitle={t("settings.smartCarryOverSubtitle")}
        value={carryOver.enabled}
        onValueChange={carryOver.toggle}
      />
      <GestureActionRow
        label={t("settings.swipeAction")}
        value={gestures.swipeLeftAction}
        onChange={gestures.setSwipeLeftAction}
      />
      <GestureActionRow
        label={t("settings.plusLongPressAction")}
        value={gestures.plusLongPressAction}
        onChange={gestures.setPlusLongPressAction}
      />
      <GestureActionRow
        label={t("settings.profileLongPressAction")}
        value={gestures.profileLongPressAction}
        onChange={gestures.setProfileLongPressAction}
      />
    </RowGroup>
  );
}

function Notifications() {
  const { t } = useTranslation();
  const isSignedIn = useAccountId() !== null;
  return (
    <RowGroup>
      <ValueRow
        label={t("notifications.pushTopics")}
        subtitle={isSignedIn ? undefined : t("notifications.requiresAccount")}
        onPress={() => router.push(isSignedIn ? "/notifications" : "/auth")}
      />
      <ValueRow label={t("notifications.reminders")} onPress={() => router.push("/reminders")} />
    </RowGroup>
  );
}

import { router } from "expo-router";
import Target from "lucide-react-native/icons/target";
import User from "lucide-react-native/icons/user";
import UserCog from "lucide-react-native/icons/user-cog";
import { useTranslation } from "react-i18next";
import { ActivityIndicator, View } from "react-native";
import { useIntervalsSyncingStore } from "@/platform/networkActivity";
import { useGestureActionStore } from "@/records/gestureActions";
import { isScreenBuilt } from "@/shell/isScreenBuilt";
import { findShortcut } from "@/today/findShortcut";
import { DropdownMenu } from "@/ui/overlays/DropdownMenu";
import { useColors } from "@/ui/theme/theme";
import { useDailyTargetAction } from "./useDailyTargetAction";

/** What belongs to the user, and the target of the shown day. */
export function ProfileMenu() {
  const { t } = useTranslation();
  const { sub, tabTint } = useColors();
  const isSyncing = useIntervalsSyncingStore(({ inFlight }) => inFlight > 0);
  const dailyTarget = useDailyTargetAction();
  const longPressAction = useGestureActionStore((state) => state.profileLongPressAction);
  const icon = { size: 18, color: sub };

  const profile = {
    label: t("profile.title"),
    icon: <User {...icon} />,
    onPress: () => router.navigate("/profile"),
  };
  const account = {
    label: t("account.title"),
    icon: <UserCog {...icon} />,
    onPress: () => router.navigate("/account"),
  };
  const target = {
    label: dailyTarget.label,
    icon: <Target {...icon} />,
    onPress: dailyTarget.open,
    separatorBefore: true,
  };
  return (
    <DropdownMenu
      accessibilityLabel={t("profile.title")}
      items={[profile, ...(isScreenBuilt("/account") ? [account] : []), target]}
      // Without a shortcut a long press does nothing, where none at all would open the menu.
      onLongPress={findShortcut(longPressAction) ?? doNothing}
      trigger={
        <View className="h-11 w-11 items-center justify-center">
          {isSyncing ? (
            <ActivityIndicator size="small" color={tabTint} />
          ) : (
            <User size={22} color={sub} />
          )}
        </View>
      }
    />
  );
}

function doNothing() {}

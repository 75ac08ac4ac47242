import { router } from "expo-router";
import Sparkles from "lucide-react-native/icons/sparkles";
import Target from "lucide-react-native/icons/target";
import User from "lucide-react-native/icons/user";
import UserCog from "lucide-react-native/icons/user-cog";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { ActivityIndicator, View } from "react-native";
import { CompleteTodaySheet } from "@/ai/completeDay/CompleteTodaySheet";
import { useToday } from "@/diet/day/useToday";
import { useUIStore } from "@/diet/day/useUIStore";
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
  const today = useToday();
  const isToday = useUIStore((state) => state.currentDate === today);
  const [isCompletingDay, setIsCompletingDay] = useState(false);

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
  const completeDay = {
    label: t("completeToday.button"),
    icon: <Sparkles {...icon} />,
    onPress: () => setIsCompletingDay(true),
  };
  const items = [
    profile,
    ...(isScreenBuilt("/account") ? [account] : []),
    target,
    ...(isToday ? [completeDay] : []),
  ];
  return (
    <View>
      <DropdownMenu
        accessibilityLabel={t("profile.title")}
        items={items}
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
      <CompleteTodaySheet visible={isCompletingDay} onClose={() => setIsCompletingDay(false)} />
    </View>
  );
}

function doNothing() {}

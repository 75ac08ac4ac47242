import { router } from "expo-router";
import CloudUpload from "lucide-react-native/icons/cloud-upload";
import Sparkles from "lucide-react-native/icons/sparkles";
import Target from "lucide-react-native/icons/target";
import User from "lucide-react-native/icons/user";
import UserCheck from "lucide-react-native/icons/user-check";
import UserCog from "lucide-react-native/icons/user-cog";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { ActivityIndicator, View } from "react-native";
import { CompleteTodaySheet } from "@/ai/completeDay/CompleteTodaySheet";
import type { AccountUser } from "@/cloud/account/accountCalls";
import { useAuth } from "@/cloud/account/useAuth";
import { useToday } from "@/diet/day/useToday";
import { useUIStore } from "@/diet/day/useUIStore";
import { useIntervalsSyncingStore } from "@/platform/network/networkActivity";
import { useGestureActionStore } from "@/records/gestureActions";
import { useAccountSync } from "@/settings/account/useAccountSync";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { DropdownMenu } from "@/ui/overlays/DropdownMenu";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { useColors } from "@/ui/theme/theme";
import { findGestureAction } from "../findGestureAction";
import { useDailyTargetAction } from "./useDailyTargetAction";

/** What belongs to the user, and the target of the shown day. */
export function ProfileMenu() {
  const { t } = useTranslation();
  const { sub } = useColors();
  const { user, isLoading } = useAuth();
  const { alert, showAlert, clearAlert } = useAppAlert();
  const { sync, isSyncing } = useAccountSync(showAlert);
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
  const syncCloud = {
    label: t("today.syncCloud"),
    icon: <CloudUpload {...icon} />,
    onPress: () => sync(),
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
    account,
    ...(user?.emailVerification ? [syncCloud] : []),
    target,
    ...(isToday ? [completeDay] : []),
  ];
  return (
    <View>
      <DropdownMenu
        accessibilityLabel={t("profile.title")}
        items={items}
        disabled={isLoading}
        // Without a shortcut a long press does nothing, where none at all would open the menu.
        onLongPress={findGestureAction(longPressAction) ?? doNothing}
        trigger={
          <View className="h-11 w-11 items-center justify-center">
            <AccountIcon user={user} isBusy={isSyncing || isLoading} />
          </View>
        }
      />
      <CompleteTodaySheet visible={isCompletingDay} onClose={() => setIsCompletingDay(false)} />
      <AppAlert {...alert} onClose={clearAlert} />
    </View>
  );
}

/** Tells whether somebody is signed in, and whether anything syncs. */
function AccountIcon({ user, isBusy }: { user: AccountUser | null; isBusy: boolean }) {
  const { sub, tabTint, warning } = useColors();
  const isIntervalsSyncing = useIntervalsSyncingStore(({ inFlight }) => inFlight > 0);
  if (isBusy || isIntervalsSyncing) return <ActivityIndicator size="small" color={tabTint} />;
  if (user?.emailVerification) return <UserCheck size={22} color={tabTint} />;
  return <User size={22} color={user ? warning : sub} />;
}

function doNothing() {}

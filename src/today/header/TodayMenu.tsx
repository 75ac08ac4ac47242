import { router } from "expo-router";
import Bell from "lucide-react-native/icons/bell";
import History from "lucide-react-native/icons/history";
import Inbox from "lucide-react-native/icons/inbox";
import RefreshCw from "lucide-react-native/icons/refresh-cw";
import Thermometer from "lucide-react-native/icons/thermometer";
import ToggleLeft from "lucide-react-native/icons/toggle-left";
import ToggleRight from "lucide-react-native/icons/toggle-right";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { useToday } from "@/diet/day/useToday";
import { useUIStore } from "@/diet/day/useUIStore";
import { useProfile } from "@/diet/profile/useProfile";
import { usePlannedKcalStore } from "@/diet/targets/usePlannedKcalStore";
import { selectHasUnread, useNotificationStore } from "@/notifications/center/useNotificationStore";
import { RecoveryModeSheet } from "@/today/modes/RecoveryModeSheet";
import { useIntervalsSyncAll } from "@/training/intervals/useIntervalsSyncAll";
import { HeaderMenu } from "@/ui/header/HeaderMenu";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { useColors } from "@/ui/theme/theme";

/** All else that concerns the day or the app. */
export function TodayMenu() {
  const { t } = useTranslation();
  const icon = { size: 18, color: useColors().sub };
  const { profile, update } = useProfile();
  const intervals = useIntervalsSyncAll(useToday());
  const countsPlanned = usePlannedKcalStore((state) => state.enabled);
  const PlannedIcon = countsPlanned ? ToggleRight : ToggleLeft;
  const hasUnread = useNotificationStore(selectHasUnread);
  const [isIllnessOpen, setIsIllnessOpen] = useState(false);

  const items = [
    {
      label: t("today.syncIntervals"),
      icon: <RefreshCw {...icon} />,
      onPress: () => {
        if (intervals.configured) intervals.sync({ date: useUIStore.getState().currentDate });
        else router.navigate("/settings?tab=integrations");
      },
    },
    {
      label: t(countsPlanned ? "today.plannedKcal.on" : "today.plannedKcal.off"),
      icon: <PlannedIcon {...icon} />,
      onPress: usePlannedKcalStore.getState().toggle,
      separatorBefore: true,
    },
    {
      label: t("notifications.reminders"),
      icon: <Bell {...icon} />,
      onPress: () => router.navigate("/reminders"),
    },
    {
      label: t("notificationCenter.menu"),
      icon: <Inbox {...icon} />,
      onPress: () => router.navigate("/notification-center"),
      badge: hasUnread,
    },
    {
      label: t("recoveryMode.menuLabelIllness"),
      icon: <Thermometer {...icon} />,
      onPress: () => setIsIllnessOpen(true),
      separatorBefore: true,
    },
    {
      label: t("deficitHistory.title"),
      icon: <History {...icon} />,
      onPress: () => router.navigate("/deficit-history"),
    },
  ];
  return (
    <View>
      <HeaderMenu showDot={hasUnread} extraItems={items} />
      <AppAlert {...intervals.alert} onClose={intervals.clearAlert} />
      <RecoveryModeSheet
        visible={isIllnessOpen}
        reason="illness"
        profile={profile}
        onUpdate={update}
        onClose={() => setIsIllnessOpen(false)}
      />
    </View>
  );
}

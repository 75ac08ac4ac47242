import { router } from "expo-router";
import Bell from "lucide-react-native/icons/bell";
import Inbox from "lucide-react-native/icons/inbox";
import { useTranslation } from "react-i18next";
import { selectHasUnread, useNotificationStore } from "@/notifications/center/useNotificationStore";
import { HeaderMenu } from "@/ui/header/HeaderMenu";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { useColors } from "@/ui/theme/theme";

export function TodayHeader() {
  const { t } = useTranslation();
  const { sub } = useColors();
  const hasUnread = useNotificationStore(selectHasUnread);
  const reminders = {
    label: t("notifications.reminders"),
    icon: <Bell size={18} color={sub} />,
    onPress: () => router.navigate("/reminders"),
  };
  const notificationCenter = {
    label: t("notificationCenter.menu"),
    icon: <Inbox size={18} color={sub} />,
    onPress: () => router.navigate("/notification-center"),
    badge: hasUnread,
  };
  return (
    <ScreenHeader
      title={t("tabs.today")}
      right={
        <HeaderMenu showProfile showDot={hasUnread} extraItems={[reminders, notificationCenter]} />
      }
    />
  );
}

import CheckCheck from "lucide-react-native/icons/check-check";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { selectHasUnread, useNotificationStore } from "@/notifications/center/useNotificationStore";
import { HeaderMenu } from "@/ui/header/HeaderMenu";
import { useColors } from "@/ui/theme/theme";
import { ClearNotificationsSheet } from "./ClearNotificationsSheet";

/** The menu in the header of the notification centre. */
export function NotificationsHeaderMenu() {
  const { t } = useTranslation();
  const { sub, dangerStrong } = useColors();
  const hasUnread = useNotificationStore(selectHasUnread);
  const hasEntries = useNotificationStore(({ entries }) => entries.length > 0);
  const { markAllRead } = useNotificationStore.getState();
  const [isClearing, setIsClearing] = useState(false);

  const markRead = {
    label: t("notificationCenter.markAllRead"),
    icon: <CheckCheck size={18} color={sub} />,
    onPress: markAllRead,
  };
  const clear = {
    label: t("notificationCenter.clearMenu"),
    icon: <Trash2 size={18} color={dangerStrong} />,
    onPress: () => setIsClearing(true),
    destructive: true,
  };
  return (
    <>
      <HeaderMenu
        extraItems={hasUnread ? [markRead] : []}
        trailingItems={hasEntries ? [clear] : []}
      />
      <ClearNotificationsSheet visible={isClearing} onClose={() => setIsClearing(false)} />
    </>
  );
}

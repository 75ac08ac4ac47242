import { router } from "expo-router";
import { useFocusEffect } from "expo-router/react-navigation";
import { useCallback, useMemo, useState } from "react";
import {
  BASKETS,
  type NotificationEntry,
  selectEntriesByBasket,
  useNotificationStore,
} from "@/notifications/center/useNotificationStore";
import { NotificationDetailSheet } from "./NotificationDetailSheet";
import { NotificationList } from "./NotificationList";

export function NotificationCenterScreen() {
  const { entries, markRead, markBasketViewed } = useNotificationStore();
  const groups = useMemo(() => selectEntriesByBasket(entries), [entries]);
  const [openId, setOpenId] = useState<string | null>(null);

  const hasUnseen = entries.some(({ basket, read }) => !read && BASKETS[basket].readOn === "view");
  useFocusEffect(
    useCallback(() => {
      if (hasUnseen) markBasketViewed("system");
    }, [hasUnseen, markBasketViewed]),
  );

  const handlePress = ({ id, basket, route }: NotificationEntry) => {
    markRead(id);
    if (BASKETS[basket].behavior === "detail") setOpenId(id);
    else if (route) router.push(route);
  };

  return (
    <>
      <NotificationList groups={groups} onPress={handlePress} />
      <NotificationDetailSheet
        entry={entries.find(({ id }) => id === openId) ?? null}
        onClose={() => setOpenId(null)}
      />
    </>
  );
}

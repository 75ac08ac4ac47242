import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { BASKETS, NotificationEntry } from "@/notifications/center/useNotificationStore";
import { RowCard } from "@/ui/lists/RowCard";
import { UnreadDot } from "@/ui/lists/UnreadDot";
import { fmtShortDateTime, toLocale } from "@/values/dates";

interface NotificationRowProps {
  entry: NotificationEntry;
  behavior: (typeof BASKETS)[NotificationEntry["basket"]]["behavior"];
  onPress: () => void;
}

export function NotificationRow({ entry, behavior, onPress }: NotificationRowProps) {
  const { t, i18n } = useTranslation();
  const { title, body, createdAt, read } = entry;
  const isPressable = behavior !== "info";
  const time = fmtShortDateTime(new Date(createdAt).toISOString(), toLocale(i18n.language));
  return (
    <RowCard
      onPress={isPressable ? onPress : undefined}
      chevron={isPressable}
      leading={
        read ? (
          <View className="h-2 w-2" />
        ) : (
          <View role="img" aria-label={t("common.unread")}>
            <UnreadDot />
          </View>
        )
      }
    >
      <Text
        numberOfLines={1}
        className={`text-[15px] leading-5 text-foreground ${read ? "" : "font-semibold"}`}
      >
        {title}
      </Text>
      {body ? (
        <Text numberOfLines={isPressable ? 2 : 4} className="text-sm text-foreground">
          {body}
        </Text>
      ) : null}
      <Text className="text-xs text-muted">{time}</Text>
    </RowCard>
  );
}

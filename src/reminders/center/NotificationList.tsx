import { useTranslation } from "react-i18next";
import { SectionList, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import {
  BASKETS,
  type NotificationEntry,
  type selectEntriesByBasket,
} from "@/notifications/center/useNotificationStore";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { NotificationRow } from "./NotificationRow";

interface NotificationListProps {
  groups: ReturnType<typeof selectEntriesByBasket>;
  onPress: (entry: NotificationEntry) => void;
}

export function NotificationList({ groups, onPress }: NotificationListProps) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  if (groups.length === 0) {
    return (
      <View className="flex-1 items-center justify-center bg-background p-5">
        <Text className="text-center text-muted">{t("notificationCenter.empty")}</Text>
      </View>
    );
  }
  return (
    <View className="flex-1 bg-background">
      <SectionList
        sections={groups.map(({ basket, entries }) => ({ basket, data: entries }))}
        keyExtractor={({ id }) => id}
        contentContainerStyle={{ padding: 20, paddingBottom: bottom + 20 }}
        renderSectionHeader={({ section: { basket } }) => (
          <SectionHeader
            label={t(BASKETS[basket].titleKey)}
            uppercase
            className={basket === groups[0]?.basket ? "mb-2" : "mb-2 mt-4"}
          />
        )}
        renderItem={({ item: entry }) => {
          const { behavior } = BASKETS[entry.basket];
          return (
            <NotificationRow entry={entry} behavior={behavior} onPress={() => onPress(entry)} />
          );
        }}
      />
    </View>
  );
}

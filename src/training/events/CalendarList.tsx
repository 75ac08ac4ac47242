import type { ReactElement } from "react";
import { useTranslation } from "react-i18next";
import { ActivityIndicator, Text, View } from "react-native";
import type { EventRecord } from "@/records/eventRecord";
import { TabList } from "@/shell/TabList";
import { TabScreenBody } from "@/shell/TabScreenBody";
import { LoadError } from "@/ui/screen/LoadError";
import { useColors } from "@/ui/theme/theme";
import { fmtShortDateTime, toLocale } from "@/values/dates";

interface CalendarListProps {
  /** Undefined until they are read for the first time. */
  items: readonly EventRecord[] | undefined;
  hasFailed: boolean;
  reload: () => void;
  /** Stands in the place of the list when there are no items. */
  empty: ReactElement;
  renderRow: (item: EventRecord, index: number) => ReactElement;
  platform: { configured: boolean; lastSyncedAt: string | null };
}

/** One half of the calendar. */
export function CalendarList(props: CalendarListProps) {
  const { items, hasFailed, reload, empty, renderRow, platform } = props;
  const { t } = useTranslation();
  if (!items && hasFailed) {
    return (
      <TabScreenBody>
        <LoadError message={t("common.databaseFailed")} onRetry={reload} />
      </TabScreenBody>
    );
  }
  if (!items) return <Loading />;
  if (items.length === 0) return empty;
  const syncedAt = platform.configured ? platform.lastSyncedAt : null;
  return (
    <TabList
      items={items}
      renderRow={renderRow}
      header={syncedAt === null ? null : <LastSynced time={syncedAt} />}
    />
  );
}

function Loading() {
  const { tabTint } = useColors();
  return (
    <TabScreenBody fill>
      <View className="grow items-center justify-center">
        <ActivityIndicator size="large" color={tabTint} />
      </View>
    </TabScreenBody>
  );
}

function LastSynced({ time }: { time: string }) {
  const { t, i18n } = useTranslation();
  const when = fmtShortDateTime(time, toLocale(i18n.language));
  return (
    <Text className="pb-2 text-center text-xs text-muted">{t("events.lastSynced", { when })}</Text>
  );
}

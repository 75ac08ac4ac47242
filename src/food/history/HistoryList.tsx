import { memo, useCallback, useMemo } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { MealTag } from "@/db/tables/mealTags";
import { isArchivedDate } from "@/diet/day/isArchivedDate";
import { useToday } from "@/diet/day/useToday";
import { LongList } from "@/ui/lists/LongList";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenLoading } from "@/ui/screen/ScreenLoading";
import { useStackListContent } from "@/ui/screen/useStackListContent";
import { dateFormat, toLocale } from "@/values/dates";
import { HistoryRow } from "./HistoryRow";
import type { HistoryListItem } from "./listHistory";

interface HistoryListProps {
  items: readonly HistoryListItem[];
  tags: ReadonlyMap<string, MealTag>;
  /** Some screens before the end. */
  onEndReached: () => void;
  /** Whether older days are still to come. */
  status: "loading" | "loaded" | "failed";
  onRetry: () => void;
}

export function HistoryList({ items, tags, onEndReached, status, onRetry }: HistoryListProps) {
  const today = useToday();
  const contentStyle = useStackListContent();
  const headers = useMemo(
    () => items.flatMap(({ type }, index) => (type === "header" ? index : [])),
    [items],
  );
  const renderItem = useCallback(
    ({ item }: { item: HistoryListItem }) =>
      item.type === "header" ? (
        <DayHeader date={item.date} />
      ) : (
        <HistoryRow
          entry={item.entry}
          tag={tags.get(item.entry.tag_id ?? "")}
          readOnly={isArchivedDate(item.entry.date, today)}
        />
      ),
    [tags, today],
  );
  return (
    <LongList
      data={items}
      keyExtractor={keyOf}
      getItemType={typeOf}
      stickyHeaderIndices={headers}
      renderItem={renderItem}
      onEndReached={onEndReached}
      onEndReachedThreshold={5}
      ListFooterComponent={
        status === "loaded" ? null : <ListEnd hasFailed={status === "failed"} onRetry={onRetry} />
      }
      showsVerticalScrollIndicator={false}
      contentContainerStyle={contentStyle}
    />
  );
}

/** As high with an error as without one: trying again leaves the list in its place. */
function ListEnd({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) {
  return (
    <View className="min-h-36 px-5 pt-4">
      {hasFailed ? <LoadError onRetry={onRetry} /> : <ScreenLoading />}
    </View>
  );
}

function keyOf(item: HistoryListItem) {
  return item.type === "header" ? item.date : item.entry.id;
}

function typeOf({ type }: HistoryListItem) {
  return type;
}

const fmtDay = dateFormat({ weekday: "long", month: "long", day: "numeric" });

const DayHeader = memo(function DayHeader({ date }: { date: string }) {
  const { i18n } = useTranslation();
  const day = fmtDay(date, toLocale(i18n.language));
  return (
    <Text
      accessibilityRole="header"
      className="bg-background px-5 pb-2 pt-4 text-[11px] font-bold uppercase tracking-[1px] text-muted"
    >
      {day}
    </Text>
  );
});

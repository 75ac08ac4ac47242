import type { ReactElement } from "react";
import { FlatList } from "react-native";
import { FadeInDown } from "react-native-reanimated";
import { FAB_ROOM } from "@/ui/screen/floatingButton";
import { AnimatedView } from "@/ui/theme/animated";
import { tabContentPadding, useTabBarInset } from "./useTabBarInset";

interface TabListProps<Item extends { id: string }> {
  items: readonly Item[];
  renderRow: (item: Item, index: number) => ReactElement;
  /** Scrolls with the rows. */
  header?: ReactElement | null;
}

/** A list that fills a tab's screen. Its first rows arrive one after another. */
export function TabList<Item extends { id: string }>({
  items,
  renderRow,
  header,
}: TabListProps<Item>) {
  const inset = useTabBarInset();
  return (
    <FlatList
      data={items}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => (
        <AnimatedView entering={index < ARRIVING_ROWS ? arrival(index) : undefined}>
          {renderRow(item, index)}
        </AnimatedView>
      )}
      ListHeaderComponent={header}
      initialNumToRender={ARRIVING_ROWS}
      windowSize={7}
      className="flex-1 bg-background"
      contentContainerClassName="px-5 pt-3"
      contentContainerStyle={tabContentPadding(inset, FAB_ROOM)}
      showsVerticalScrollIndicator={false}
    />
  );
}

/** What a tall screen shows. Rows that are scrolled to are there at once. */
const ARRIVING_ROWS = 16;

function arrival(index: number) {
  return FadeInDown.duration(220).delay(Math.min(index, 8) * 40);
}

import { FlatList } from "react-native";
import { FadeInDown } from "react-native-reanimated";
import type { DishSummary } from "@/db/dishes";
import { DraftRow } from "@/food/drafts/DraftRow";
import { tabContentPadding, useTabBarInset } from "@/shell/useTabBarInset";
import { AnimatedView } from "@/ui/theme/animated";
import { DishRow } from "./DishRow";
import type { DishListRow } from "./useShownDishes";

interface DishListProps {
  rows: readonly DishListRow[];
  onDelete: (dishId: string) => void;
  onAddToSimBasket: (dish: DishSummary) => void;
}

export function DishList({ rows, ...actions }: DishListProps) {
  const inset = useTabBarInset();
  return (
    <FlatList
      data={rows}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) =>
        "draft" in item ? (
          <DraftRow draft={item.draft} />
        ) : (
          <AnimatedView entering={index < ARRIVING_ROWS ? arrival(index) : undefined}>
            <DishRow dish={item.dish} tag={item.tag} hasDraft={item.hasDraft} {...actions} />
          </AnimatedView>
        )
      }
      initialNumToRender={ARRIVING_ROWS}
      windowSize={7}
      className="flex-1 bg-background"
      contentContainerClassName="px-5 pt-3"
      contentContainerStyle={tabContentPadding(inset, ROOM_UNDER_LAST_ROW)}
      showsVerticalScrollIndicator={false}
    />
  );
}

/** What a tall screen shows. Rows that are scrolled to are there at once. */
const ARRIVING_ROWS = 16;
/** The add button rises above the tab bar, and other buttons float there. */
const ROOM_UNDER_LAST_ROW = 88;

function arrival(index: number) {
  return FadeInDown.duration(220).delay(Math.min(index, 8) * 40);
}

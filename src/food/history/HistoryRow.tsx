import { router } from "expo-router";
import { memo } from "react";
import { View } from "react-native";
import { shallow } from "zustand/shallow";
import type { FoodHistoryEntry } from "@/db/tables/entries";
import type { MealTag } from "@/db/tables/mealTags";
import { addEntryRoute } from "@/food/editors/addEntryRoute";
import { buildEntryDetailRoute } from "@/food/rows/buildEntryDetailRoute";
import { SwipeableEntryRow } from "@/food/rows/SwipeableEntryRow";
import { useSimBasketActions } from "@/food/rows/useSimBasketActions";
import { toTotals } from "@/records/totals";
import { buildAddToLogRoute } from "./buildAddToLogRoute";

interface HistoryRowProps {
  entry: FoodHistoryEntry;
  tag: MealTag | undefined;
  /** The entry is so old that it stays as it is. */
  readOnly: boolean;
}

/** A logged food with all that can be done to it. */
export const HistoryRow = memo(DrawnRow, isSame);

/** Each food that leaves a day makes new objects of those after it. */
function isSame(last: HistoryRowProps, next: HistoryRowProps): boolean {
  return (
    last.tag === next.tag && last.readOnly === next.readOnly && shallow(last.entry, next.entry)
  );
}

function DrawnRow({ entry, tag, readOnly }: HistoryRowProps) {
  const { id, date, tag_id } = entry;
  // Nobody has logged it, so nobody can edit it or log it again.
  const isAutoMeal = entry.source === "auto_buffer";
  // Its 1 g is no weight: logged from the basket, 200 kcal would become a food of 20,000 kcal in 100 g.
  const quantity = isAutoMeal ? 0 : entry.quantity;
  const simBasketActions = useSimBasketActions(id, { ...entry, quantity });
  const row = {
    id,
    name: entry.food_name,
    ...toTotals(entry),
    quantity: quantity || undefined,
    pieces: entry.pieces,
    tagName: tag?.name,
    tagColor: tag?.color,
    tagId: tag_id,
    editRoute: isAutoMeal ? undefined : addEntryRoute(entry, { id, tag: tag_id, date }),
    addToLogRoute: isAutoMeal ? undefined : buildAddToLogRoute(entry),
    detailBasketActions: true,
  };
  return (
    <View className="px-5">
      <SwipeableEntryRow
        {...row}
        readOnly={readOnly}
        onPress={() => router.push(buildEntryDetailRoute(row))}
        {...simBasketActions}
      />
    </View>
  );
}

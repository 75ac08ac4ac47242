import { type Href, router } from "expo-router";
import { memo } from "react";
import { View } from "react-native";
import { shallow } from "zustand/shallow";
import { useDatabase } from "@/db/DatabaseProvider";
import type { FoodHistoryEntry } from "@/db/entries";
import type { MealTag } from "@/db/mealTags";
import { entryBasketArgs } from "@/diet/basket/basketArgs";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { addEntryRoute } from "@/food/editors/addEntryRoute";
import { buildEntryDetailRoute } from "@/food/rows/buildEntryDetailRoute";
import { SwipeableEntryRow } from "@/food/rows/SwipeableEntryRow";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";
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
  const db = useDatabase();
  const { id, date, tag_id } = entry;
  const basketItemId = useSimulationBasketStore(
    ({ items }) => items.find(({ source_entry_id }) => source_entry_id === id)?.id,
  );
  const { add, remove } = useSimulationBasketStore.getState();
  // Nobody has logged it, so nobody can edit it or log it again.
  const isAutoMeal = entry.source === "auto_buffer";
  const row = {
    id,
    name: entry.food_name,
    kcal: entry.kcal,
    quantity: isAutoMeal ? undefined : entry.quantity,
    pieces: entry.pieces,
    protein: entry.protein_g,
    fat: entry.fat_g,
    carbs: entry.carbs_g,
    fiber: entry.fiber_g,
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
        onPress={() => router.push(buildEntryDetailRoute(row) as Href)}
        inSimBasket={basketItemId !== undefined}
        onAddToSimBasket={() =>
          add(db, entryBasketArgs(entry), id).catch(tellSaveFailure("Adding to the basket"))
        }
        onRemoveFromSimBasket={() =>
          basketItemId && remove(db, basketItemId).catch(tellSaveFailure("Emptying the basket"))
        }
      />
    </View>
  );
}

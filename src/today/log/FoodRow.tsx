import { memo } from "react";
import { useDatabase } from "@/db/DatabaseProvider";
import { incrementEntryPieces } from "@/db/entries";
import type { MealTag } from "@/db/mealTags";
import { entryBasketArgs } from "@/diet/basket/basketArgs";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { DraftBadge } from "@/food/drafts/DraftBadge";
import { FoodKindBadge } from "@/food/rows/FoodKindBadge";
import { SwipeableEntryRow } from "@/food/rows/SwipeableEntryRow";
import type { ShownEntry } from "@/today/figures/useShownDay";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";
import { buildEntryRoute } from "./buildEntryRoute";

interface FoodRowProps {
  entry: ShownEntry;
  tag: MealTag | undefined;
  /** The day that is shown. */
  date: string;
  /** The entry has edits that were not saved. */
  hasDraft: boolean;
}

/** A food of the day, with all that can be done to it. */
export const FoodRow = memo(function FoodRow({ entry, tag, date, hasDraft }: FoodRowProps) {
  const db = useDatabase();
  const { id } = entry;
  const basketItemId = useSimulationBasketStore(
    ({ items }) => items.find(({ source_entry_id }) => source_entry_id === id)?.id,
  );
  const { add, remove } = useSimulationBasketStore.getState();
  return (
    <SwipeableEntryRow
      id={id}
      name={entry.food_name}
      kcal={entry.kcal}
      quantity={entry.quantity}
      pieces={entry.pieces}
      protein={entry.protein_g}
      fat={entry.fat_g}
      carbs={entry.carbs_g}
      fiber={entry.fiber_g}
      tagName={tag?.name}
      tagColor={tag?.color}
      tagId={entry.tag_id}
      badgeIcon={hasDraft && <DraftBadge />}
      trailingBadge={entry.dish_id && <FoodKindBadge kind="dish" />}
      editRoute={buildEntryRoute(entry, { locked: false, date })}
      addToLogRoute={buildEntryRoute(entry, { locked: true, date })}
      detailBasketActions
      onIncrement={() => incrementEntryPieces(db, id).catch(tellSaveFailure("One more piece"))}
      inSimBasket={basketItemId !== undefined}
      onAddToSimBasket={() =>
        add(db, entryBasketArgs(entry), id).catch(tellSaveFailure("Adding to the basket"))
      }
      onRemoveFromSimBasket={() =>
        basketItemId && remove(db, basketItemId).catch(tellSaveFailure("Emptying the basket"))
      }
    />
  );
});

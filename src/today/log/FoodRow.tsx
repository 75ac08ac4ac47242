import { memo } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { incrementEntryPieces } from "@/db/tables/entries";
import type { MealTag } from "@/db/tables/mealTags";
import { DraftBadge } from "@/food/drafts/DraftBadge";
import { FoodKindBadge } from "@/food/rows/FoodKindBadge";
import { SwipeableEntryRow } from "@/food/rows/SwipeableEntryRow";
import { useSimBasketActions } from "@/food/rows/useSimBasketActions";
import { toTotals } from "@/records/totals";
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
  const simBasketActions = useSimBasketActions(id, entry);
  return (
    <SwipeableEntryRow
      id={id}
      name={entry.food_name}
      {...toTotals(entry)}
      quantity={entry.quantity}
      pieces={entry.pieces}
      tagName={tag?.name}
      tagColor={tag?.color}
      tagId={entry.tag_id}
      badgeIcon={hasDraft && <DraftBadge />}
      trailingBadge={entry.dish_id && <FoodKindBadge kind="dish" />}
      editRoute={buildEntryRoute(entry, { locked: false, date })}
      addToLogRoute={buildEntryRoute(entry, { locked: true, date })}
      detailBasketActions
      onIncrement={() => incrementEntryPieces(db, id).catch(tellSaveFailure("One more piece"))}
      {...simBasketActions}
    />
  );
});

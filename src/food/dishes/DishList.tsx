import type { DishSummary } from "@/db/tables/dishes";
import { DraftRow } from "@/food/drafts/DraftRow";
import { TabList } from "@/shell/tabs/TabList";
import { DishRow } from "./DishRow";
import type { DishListRow } from "./useShownDishes";

interface DishListProps {
  rows: readonly DishListRow[];
  onDelete: (dishId: string) => void;
  onAddToSimBasket: (dish: DishSummary) => void;
}

export function DishList({ rows, ...actions }: DishListProps) {
  return (
    <TabList
      items={rows}
      renderRow={(row) =>
        "draft" in row ? (
          <DraftRow draft={row.draft} />
        ) : (
          <DishRow dish={row.dish} tag={row.tag} hasDraft={row.hasDraft} {...actions} />
        )
      }
    />
  );
}

import { EntryRowBody, type EntryRowBodyProps } from "@/food/rows/EntryRowBody";
import type { Per100Columns } from "@/records/totals";
import { memoControl } from "@/ui/memoControl";

interface FoodPer100RowProps
  extends Pick<EntryRowBodyProps, "name" | "borderColor" | "trailingBadge" | "onPress"> {
  values: Per100Columns;
}

/**
 * A food to pick, with what 100 g of it contain. The whole name shows, since alike foods often differ
 * only at its end.
 */
export const FoodPer100Row = memoControl(function FoodPer100Row({
  values,
  ...rowProps
}: FoodPer100RowProps) {
  return (
    <EntryRowBody
      {...rowProps}
      wrapName
      kcal={values.kcal_per_100}
      decimals={1}
      fat={values.fat_per_100}
      carbs={values.carbs_per_100}
      protein={values.protein_per_100}
      fiber={values.fiber_per_100}
    />
  );
});

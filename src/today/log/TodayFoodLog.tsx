import { View } from "react-native";
import { useDrafts } from "@/food/drafts/useDrafts";
import { useMealTags } from "@/food/tags/useMealTags";
import type { ShownEntry } from "@/today/figures/useShownDay";
import { AnimatedView } from "@/ui/theme/animated";
import { AutoMealRow } from "./AutoMealRow";
import { FoodHistoryLink } from "./FoodHistoryLink";
import { FoodRow } from "./FoodRow";
import { SimulationPreview } from "./SimulationPreview";
import { sortByMeal } from "./sortByMeal";
import { useRowEntrance } from "./useRowEntrance";

interface TodayFoodLogProps {
  foodEntries: readonly ShownEntry[];
  date: string;
  isToday: boolean;
  onAutoMealPress: () => void;
}

/** What was eaten, meal by meal, and under it what the basket would add. */
export function TodayFoodLog({ foodEntries, date, isToday, onAutoMealPress }: TodayFoodLogProps) {
  const { tags, loading } = useMealTags();
  const { editTargetIds } = useDrafts("entry");
  const entrance = useRowEntrance();
  // Until the meals are known, the rows would stand in another order.
  if (loading) return null;
  return (
    <View>
      {sortByMeal(foodEntries, tags).map((entry, index) => (
        <AnimatedView key={entry.id} entering={entrance(index)}>
          {entry.source === "auto_buffer" ? (
            <AutoMealRow entry={entry} onPress={onAutoMealPress} />
          ) : (
            <FoodRow
              entry={entry}
              tag={tags.find(({ id }) => id === entry.tag_id)}
              date={date}
              hasDraft={editTargetIds.has(entry.id)}
            />
          )}
        </AnimatedView>
      ))}
      {isToday && <SimulationPreview />}
      <FoodHistoryLink hasDivider={foodEntries.length > 0} />
    </View>
  );
}

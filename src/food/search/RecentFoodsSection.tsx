import { memo, useCallback } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, ScrollView, Text, View } from "react-native";
import { useLiveRead } from "@/db/live/useLiveRead";
import { getFoodLibraryItemsByName } from "@/db/tables/foodLibrary";
import {
  type FoodSuggestion,
  getFoodSuggestions,
  getRecentLoggedFoods,
} from "@/db/tables/foodSuggestions";
import { useToday } from "@/diet/day/useToday";
import { FoodKindBadge } from "@/food/rows/FoodKindBadge";
import { ScanDataNotice } from "@/food/scanner/ScanDataNotice";
import type { Database } from "@/platform/database/database.types";
import { foodNameKey } from "@/records/foodNameKey";
import type { FoodLibraryRow } from "@/records/rows.types";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { SectionLoading } from "@/ui/screen/SectionLoading";
import { useDebouncedValue } from "@/ui/useDebouncedValue";
import { useStableCallback } from "@/ui/useStableCallback";
import { shiftDay } from "@/values/dates";
import { FoodPer100Row } from "./FoodPer100Row";
import { OverwriteFoodRow } from "./OverwriteFoodRow";
import { PickList } from "./PickList";

export type UseCustomFood = (name: string, overwriteId?: string) => void;

interface RecentFoodsSectionProps {
  onSelect: (food: FoodSuggestion) => void;
  /** Without a query: how many days before today a food may have been logged. */
  daysBack?: number;
  query?: string;
  /** Offers what was typed as the name of a new food. */
  onUseCustom?: UseCustomFood;
  /** Shows no known foods but those whose name a new one would take. */
  customOnly?: boolean;
}

/** The foods with the query in their names; those logged of late without one. */
export function RecentFoodsSection({
  onSelect,
  daysBack = 3,
  query = "",
  onUseCustom,
  customOnly = false,
}: RecentFoodsSectionProps) {
  const { t } = useTranslation();
  const name = useDebouncedValue(query.trim());
  const { foods, namesakes, isSearching } = useFoundFoods(name, daysBack, customOnly);
  const isPaused = name !== query.trim();
  const select = useStableCallback(onSelect);

  const isKnown = foods.some(({ food_name }) => foodNameKey(food_name) === foodNameKey(name));
  const offersCustom = onUseCustom && name !== "" && !isKnown && !(customOnly && isSearching);

  if (!customOnly && foods.length === 0 && (isSearching || isPaused)) return <SectionLoading />;
  return (
    <View className="shrink">
      {foods.length > 0 && (
        <>
          <SectionHeader label={t(name ? "addEntry.suggestions" : "addEntry.recentlyChosen")} />
          <FoodList foods={foods} onSelect={select} />
        </>
      )}
      {offersCustom && <CustomFood name={name} namesakes={namesakes} onUseCustom={onUseCustom} />}
    </View>
  );
}

interface FoodListProps {
  foods: readonly FoodSuggestion[];
  onSelect: (food: FoodSuggestion) => void;
}

/** Drawn anew only for other foods, not for each letter that is typed. */
const FoodList = memo(function FoodList({ foods, onSelect }: FoodListProps) {
  return (
    <PickList
      data={foods}
      // Foods of different sources may share a name.
      keyExtractor={({ food_name }, index) => `${index} ${food_name}`}
      renderItem={({ item }) => (
        <FoodPer100Row
          name={item.food_name}
          values={item}
          trailingBadge={item.dish_id ? DISH_BADGE : FOOD_BADGE}
          onPress={() => onSelect(item)}
        />
      )}
    />
  );
});

// The same ones each time, or a list that grows would draw all its rows anew.
const DISH_BADGE = <FoodKindBadge kind="dish" />;
const FOOD_BADGE = <FoodKindBadge kind="food" />;

interface CustomFoodProps {
  name: string;
  namesakes: readonly FoodLibraryRow[];
  onUseCustom: UseCustomFood;
}

function CustomFood({ name, namesakes, onUseCustom }: CustomFoodProps) {
  const { t } = useTranslation();
  const [first] = namesakes;
  if (!first) {
    return (
      <Pressable
        accessibilityRole="button"
        onPress={() => onUseCustom(name)}
        className="min-h-12 justify-center active:opacity-60"
      >
        <Text numberOfLines={1} className="text-sm font-semibold leading-5 text-tint">
          {t("foodSuggestions.useCustom", { name })}
        </Text>
      </Pressable>
    );
  }
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      className="-mx-5 shrink grow-0"
      contentContainerClassName="gap-3 px-5 py-1"
    >
      <ScanDataNotice visible message={t("foodSuggestions.nameTaken", { name: first.name })} />
      <View>
        {namesakes.map((food) => (
          <OverwriteFoodRow key={food.id} item={food} onPress={() => onUseCustom(name, food.id)} />
        ))}
      </View>
    </ScrollView>
  );
}

interface FoundFoods {
  /** What they were searched for. */
  name: string;
  foods: FoodSuggestion[];
  namesakes: FoodLibraryRow[];
}

const NOTHING = { foods: [], namesakes: [] };

/** While it searches, the last found foods are still there. */
function useFoundFoods(name: string, daysBack: number, customOnly: boolean) {
  const since = shiftDay(useToday(), -daysBack);
  const { value, status } = useLiveRead(
    useCallback(
      (db: Database) => findFoods(db, { name, since, customOnly }),
      [name, since, customOnly],
    ),
  );
  const { foods, namesakes } = (status !== "failed" && value) || NOTHING;
  return {
    foods,
    namesakes: value?.name === name ? namesakes : [],
    isSearching: status === "loading",
  };
}

interface FoodSearch {
  name: string;
  since: string;
  customOnly: boolean;
}

async function findFoods(
  db: Database,
  { name, since, customOnly }: FoodSearch,
): Promise<FoundFoods> {
  if (customOnly) {
    return { name, foods: [], namesakes: name ? await getFoodLibraryItemsByName(db, name) : [] };
  }
  const foods = name
    ? await getFoodSuggestions(db, name, { includeDishes: true })
    : await getRecentLoggedFoods(db, since);
  return { name, foods, namesakes: [] };
}

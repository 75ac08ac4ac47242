import { memo, useCallback } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, ScrollView, Text, View } from "react-native";
import { useKeyedRead } from "@/db/live/useKeyedRead";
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

export function RecentFoodsSection({
  query = "",
  customOnly = false,
  ...props
}: RecentFoodsSectionProps) {
  const name = useDebouncedValue(query.trim());
  return customOnly ? (
    <NewFood name={name} onUseCustom={props.onUseCustom} />
  ) : (
    <KnownFoods {...props} name={name} isTyping={name !== query.trim()} />
  );
}

interface KnownFoodsProps
  extends Pick<RecentFoodsSectionProps, "onSelect" | "daysBack" | "onUseCustom"> {
  /** What to search for; may be empty. */
  name: string;
  isTyping: boolean;
}

/** The foods whose names contain `name`; if that is empty, those logged of late. */
function KnownFoods({ name, isTyping, onSelect, daysBack = 3, onUseCustom }: KnownFoodsProps) {
  const { t } = useTranslation();
  const since = shiftDay(useToday(), -daysBack);
  const { value, status } = useLiveRead(
    useCallback((db: Database) => findFoods(db, name, since), [name, since]),
  );
  // While it searches, the last found foods are still there.
  const foods = (status !== "failed" && value) || [];
  const select = useStableCallback(onSelect);
  if (foods.length === 0 && (status === "loading" || isTyping)) return <SectionLoading />;

  const isKnown = foods.some(({ food_name }) => foodNameKey(food_name) === foodNameKey(name));
  return (
    <View className="shrink">
      {foods.length > 0 && (
        <>
          <SectionHeader label={t(name ? "addEntry.suggestions" : "addEntry.recentlyChosen")} />
          <FoodList foods={foods} onSelect={select} />
        </>
      )}
      {onUseCustom && name !== "" && !isKnown && (
        <UseNameButton name={name} onUseCustom={onUseCustom} />
      )}
    </View>
  );
}

function findFoods(db: Database, name: string, since: string): Promise<FoodSuggestion[]> {
  return name
    ? getFoodSuggestions(db, name, { includeDishes: true })
    : getRecentLoggedFoods(db, since);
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

/** Offers the name for a new food, or to overwrite one of the foods that have it. */
function NewFood({ name, onUseCustom }: { name: string; onUseCustom?: UseCustomFood }) {
  const { t } = useTranslation();
  const { value: namesakes = [], settled } = useKeyedRead(name || null, getFoodLibraryItemsByName);
  const [first] = namesakes;
  if (!onUseCustom || name === "" || !settled) return null;
  if (!first) return <UseNameButton name={name} onUseCustom={onUseCustom} />;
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

function UseNameButton({ name, onUseCustom }: { name: string; onUseCustom: UseCustomFood }) {
  const { t } = useTranslation();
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

import { router } from "expo-router";
import { memo } from "react";
import { useTranslation } from "react-i18next";
import { FlatList } from "react-native";
import { useDatabase } from "@/db/live/DatabaseProvider";
import type { BasketItem } from "@/db/tables/basketItems";
import type { MealTag } from "@/db/tables/mealTags";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { sumMacros } from "@/diet/day/sumMacros";
import { MacroTotalsRow } from "@/food/rows/MacroTotalsRow";
import { SwipeableEntryRow } from "@/food/rows/SwipeableEntryRow";
import { useMealTags } from "@/food/tags/useMealTags";
import { toTotals } from "@/records/totals";
import { MutedText } from "@/ui/MutedText";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";
import { useColors } from "@/ui/theme/theme";
import { todayISO } from "@/values/dates";
import { buildBasketItemRoute } from "./buildBasketItemRoute";

/** The items of the basket under the sum of the active ones. */
export function BasketContent({ items }: { items: readonly BasketItem[] }) {
  const { t } = useTranslation();
  const { simulation } = useColors();
  const { tags } = useMealTags();
  if (items.length === 0) {
    return <MutedText className="px-2 py-10 text-center">{t("simulation.empty")}</MutedText>;
  }
  const sum = sumMacros(items.filter(({ active }) => active));
  return (
    <>
      <MacroTotalsRow {...toTotals(sum)} kcalColor={simulation} />
      <FlatList
        data={items}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <BasketRow item={item} tag={tags.find(({ id }) => id === item.tag_id)} />
        )}
        showsVerticalScrollIndicator={false}
        // Larger than its content, or it would cut the shadows of cards.
        className="-mx-5 shrink grow-0"
        contentContainerClassName="px-5 pt-3"
      />
    </>
  );
}

interface BasketRowProps {
  item: BasketItem;
  tag: MealTag | undefined;
}

const BasketRow = memo(function BasketRow({ item, tag }: BasketRowProps) {
  const db = useDatabase();
  const { id, active } = item;
  const { remove, toggleActive, logItem, closeSheet } = useSimulationBasketStore.getState();
  const editRoute = buildBasketItemRoute(item);
  return (
    <SwipeableEntryRow
      id={id}
      name={item.food_name}
      {...toTotals(item)}
      quantity={item.quantity}
      tagName={tag?.name}
      tagColor={tag?.color}
      muted={!active}
      editRoute={editRoute}
      onBeforeEdit={closeSheet}
      onPress={() => {
        closeSheet();
        router.push(editRoute);
      }}
      onDelete={() => remove(db, id)}
      active={active}
      onToggleActive={() => toggleActive(db, id).catch(tellSaveFailure("Parking an item"))}
      onApply={() => logItem(db, id, todayISO()).catch(tellSaveFailure("Logging an item"))}
    />
  );
});

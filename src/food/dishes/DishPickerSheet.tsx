import { useState } from "react";
import { useTranslation } from "react-i18next";
import { FlatList, Text, useWindowDimensions, View } from "react-native";
import { useLiveRead } from "@/db/live/useLiveRead";
import type { DishSummary } from "@/db/tables/dishes";
import { matchesQuery } from "@/food/filters/listFilters";
import { TextField } from "@/ui/forms/TextField";
import { useDelayedFocus } from "@/ui/forms/useDelayedFocus";
import { RowCard } from "@/ui/lists/RowCard";
import { MutedText } from "@/ui/MutedText";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { LoadError } from "@/ui/screen/LoadError";
import { SectionLoading } from "@/ui/screen/SectionLoading";
import { roundAmount } from "@/values/numbers";
import { getSearchableDishes, type SearchableDish } from "./getSearchableDishes";

interface DishPickerSheetProps {
  visible: boolean;
  onClose: () => void;
  onSelectDish: (dish: DishSummary) => void;
}

/** Lets the user choose one of the dishes, by its name or by what is in it. */
export function DishPickerSheet({ visible, onClose, onSelectDish }: DishPickerSheetProps) {
  const { t } = useTranslation();
  const select = (dish: DishSummary) => {
    // A slow phone may get to a second tap only now.
    if (!visible) return;
    onSelectDish(dish);
    onClose();
  };
  return (
    <BottomSheet
      visible={visible}
      title={t("pasteEstimate.dishPickerTitle")}
      onClose={onClose}
      scroll={false}
    >
      <DishPicker onSelectDish={select} />
    </BottomSheet>
  );
}

function DishPicker({ onSelectDish }: Pick<DishPickerSheetProps, "onSelectDish">) {
  const { t } = useTranslation();
  const { height } = useWindowDimensions();
  const searchField = useDelayedFocus(ARRIVAL_MS);
  const [query, setQuery] = useState("");
  const { value: dishes, status, reload } = useLiveRead(getSearchableDishes);
  const shown = dishes?.filter(({ dish, ingredients }) =>
    matchesQuery(dish.name, ingredients, query),
  );
  return (
    // Always as high, or the search field would move while one types in it.
    <View className="shrink gap-3" style={{ height: height * PICKER_HEIGHT }}>
      <TextField
        ref={searchField}
        aria-label={t("pasteEstimate.dishPickerSearchPlaceholder")}
        placeholder={t("pasteEstimate.dishPickerSearchPlaceholder")}
        value={query}
        onChangeText={setQuery}
        autoCapitalize="none"
        autoCorrect={false}
      />
      {shown ? (
        <FlatList
          data={shown}
          keyExtractor={({ dish }) => dish.id}
          renderItem={({ item }) => (
            <DishChoice {...item} query={query} onPress={() => onSelectDish(item.dish)} />
          )}
          ListEmptyComponent={
            <MutedText className="py-6 text-center">{t("pasteEstimate.dishPickerEmpty")}</MutedText>
          }
          keyboardShouldPersistTaps="handled"
          // Larger than its content, or it would cut the shadows of cards.
          className="-mx-5 shrink"
          contentContainerClassName="px-5 py-1"
        />
      ) : status === "failed" ? (
        <LoadError onRetry={reload} />
      ) : (
        <SectionLoading />
      )}
    </View>
  );
}

/** A part of the window's height. */
const PICKER_HEIGHT = 0.6;

/** By then the sheet before this one is gone, too. In a browser it would take the focus with it. */
const ARRIVAL_MS = 500;

interface DishChoiceProps extends SearchableDish {
  query: string;
  onPress: () => void;
}

function DishChoice({ dish, ingredients, query, onPress }: DishChoiceProps) {
  const { t } = useTranslation();
  const ingredient = matchesQuery(dish.name, [], query)
    ? undefined
    : ingredients.find((name) => matchesQuery(name, [], query));
  return (
    <RowCard onPress={onPress}>
      <View className="flex-row items-center gap-3">
        <View className="flex-1 gap-0.5">
          <Text numberOfLines={1} className="text-[15px] font-semibold leading-5 text-foreground">
            {dish.name}
          </Text>
          {ingredient !== undefined && (
            <Text numberOfLines={1} className="text-xs leading-4 text-muted">
              {t("pasteEstimate.dishPickerMatchedIngredient", { ingredient })}
            </Text>
          )}
        </View>
        <MutedText size="small">
          {t("pasteEstimate.dishPickerKcal", { kcal: roundAmount(dish.kcal) })}
        </MutedText>
      </View>
    </RowCard>
  );
}

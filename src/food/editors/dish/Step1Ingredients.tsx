import { router } from "expo-router";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { type LayoutChangeEvent, View } from "react-native";
import { MealDateCard } from "@/food/editors/steps/MealDateCard";
import { ManualBarcodeCard } from "@/food/scanner/ManualBarcodeCard";
import { ScanDataNotice } from "@/food/scanner/ScanDataNotice";
import { FoodNameField } from "@/food/search/FoodNameField";
import { SuggestionSearchOverlay } from "@/food/search/SuggestionSearchOverlay";
import type { MealTags } from "@/food/tags/useMealTags";
import { Card } from "@/ui/lists/Card";
import { IngredientList, type IngredientListProps } from "./IngredientList";

interface Step1IngredientsProps extends IngredientListProps {
  mealTags: MealTags;
  onPressAiEstimate: () => void;
}

/** What the dish is made of, and for which meal. */
export function Step1Ingredients(props: Step1IngredientsProps) {
  const { form, mealTags } = props;
  const { pendingBarcode } = form;
  const { t } = useTranslation();
  const [isSearching, setIsSearching] = useState(false);
  const [query, setQuery] = useQuery(form.ingredients.length);
  const label = t("addDish.addIngredient");

  const addCustom = (name: string) => form.addCustomIngredient(name);
  const scan = () => {
    form.dropPendingBarcode();
    router.push("/scan-barcode");
  };
  const { isCrowded, measurePage, measureHead } = useIsCrowded();
  const head = (
    <View onLayout={measureHead} className="gap-4">
      <ScanDataNotice
        visible={form.scanNoticeVisible}
        onDismiss={() => form.setScanNoticeVisible(false)}
      />
      <MealDateCard mealTags={mealTags} tagId={form.tagId} onChangeTag={form.setTagId} />
      <Card>
        <FoodNameField
          addButton
          label={label}
          food={query}
          onChangeFood={setQuery}
          isLocked={false}
          isEdit={false}
          onOpenOverlay={() => setIsSearching(true)}
          onPressScanBarcode={scan}
          onPressAiEstimate={props.onPressAiEstimate}
        />
      </Card>
    </View>
  );
  return (
    <View className="flex-1" onLayout={measurePage}>
      {!isCrowded && <View className="px-5 pb-3 pt-1">{head}</View>}
      <IngredientList {...props}>
        {isCrowded && head}
        {pendingBarcode !== null && (
          <ManualBarcodeCard
            barcode={pendingBarcode}
            name={query}
            onChangeName={setQuery}
            onCreate={addCustom}
          />
        )}
      </IngredientList>
      <SuggestionSearchOverlay
        keepOpenOnSelect
        visible={isSearching}
        label={label}
        value={query}
        onChangeText={setQuery}
        onClose={() => setIsSearching(false)}
        onSelect={form.addIngredient}
        onUseCustom={pendingBarcode === null ? addCustom : undefined}
        pendingBarcode={pendingBarcode}
        onCreateBarcode={addCustom}
      />
    </View>
  );
}

/** Two ingredients and the space around them. */
const LEAST_LIST_ROOM = 200;

/** Whether the cards leave no room for the list, and so have to scroll with it. */
function useIsCrowded() {
  const [pageHeight, setPageHeight] = useState(0);
  const [headHeight, setHeadHeight] = useState(0);
  return {
    isCrowded: pageHeight > 0 && pageHeight - headHeight < LEAST_LIST_ROOM,
    measurePage: ({ nativeEvent }: LayoutChangeEvent) => setPageHeight(nativeEvent.layout.height),
    measureHead: ({ nativeEvent }: LayoutChangeEvent) => setHeadHeight(nativeEvent.layout.height),
  };
}

/** What is searched for. Each ingredient that comes or goes empties it for the next one. */
function useQuery(ingredientCount: number) {
  const [query, setQuery] = useState("");
  const [lastCount, setLastCount] = useState(ingredientCount);
  if (ingredientCount !== lastCount) {
    setLastCount(ingredientCount);
    setQuery("");
  }
  return [query, setQuery] as const;
}

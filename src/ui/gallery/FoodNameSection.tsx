import { useState } from "react";
import { View } from "react-native";
import { MealDateCard } from "@/food/editors/steps/MealDateCard";
import { ManualBarcodeCard } from "@/food/scanner/ManualBarcodeCard";
import { ScanDataNotice } from "@/food/scanner/ScanDataNotice";
import { FoodNameField } from "@/food/search/FoodNameField";
import { LibraryAddHint } from "@/food/search/LibraryAddHint";
import { OverwriteFoodRow } from "@/food/search/OverwriteFoodRow";
import { SuggestionSearchOverlay } from "@/food/search/SuggestionSearchOverlay";
import { useMealTags } from "@/food/tags/useMealTags";
import type { FoodLibraryRow } from "@/records/rows.types";
import { Card } from "@/ui/lists/Card";
import { showToast } from "@/ui/overlays/ToastHost";
import { todayISO } from "@/values/dates";

const CODE = "5901234123457";
const BREAD: FoodLibraryRow = {
  id: "bread",
  name: "Wholegrain sourdough bread with pumpkin and sunflower seeds",
  kcal_per_100: 251.5,
  protein_per_100: 9.1,
  fat_per_100: 4.2,
  carbs_per_100: 41.3,
  fiber_per_100: 7.4,
  barcode: CODE,
  serving_weight: null,
  source: "user",
  created_at: "",
  user_id: null,
  updated_at: null,
  deleted_at: null,
  remote_id: null,
  synced_at: null,
};

export function FoodNameSection() {
  const mealTags = useMealTags();
  const [date, setDate] = useState(todayISO());
  const [tagId, setTagId] = useState<string | null>(null);
  const [food, setFood] = useState("");
  const [isSearching, setIsSearching] = useState(false);
  const [isNoticed, setIsNoticed] = useState(true);
  const toast = (text: string) => () => showToast(text);
  const field = { food, onChangeFood: setFood, onPressScanBarcode: toast("Scan") };
  return (
    <View className="gap-4">
      <MealDateCard
        date={date}
        onChangeDate={setDate}
        mealTags={mealTags}
        tagId={tagId}
        onChangeTag={setTagId}
      />
      <MealDateCard
        mealTags={{ tags: [], loading: false, error: true, retry: async () => showToast("Retry") }}
        onChangeTag={setTagId}
      />
      <Card className="gap-4">
        <FoodNameField
          {...field}
          isLocked={false}
          isEdit={false}
          onOpenOverlay={() => setIsSearching(true)}
        />
        <FoodNameField
          {...field}
          addButton
          label="Add an ingredient"
          isLocked={false}
          isEdit={false}
          onOpenOverlay={() => setIsSearching(true)}
        />
        <FoodNameField {...field} food={BREAD.name} barcode={CODE} isLocked isEdit={false} />
        <FoodNameField {...field} barcode={CODE} isLocked={false} isEdit />
      </Card>
      <SuggestionSearchOverlay
        visible={isSearching}
        value={food}
        onChangeText={setFood}
        onClose={() => setIsSearching(false)}
        onSelect={({ food_name }) => setFood(food_name)}
        onUseCustom={setFood}
      />
      <ManualBarcodeCard barcode={CODE} />
      <ManualBarcodeCard
        barcode={CODE}
        name={food}
        onChangeName={setFood}
        onCreate={(name) => showToast(name)}
      />
      <ScanDataNotice visible={isNoticed} onDismiss={() => setIsNoticed(false)} />
      <OverwriteFoodRow item={BREAD} onPress={toast("Overwrite")} />
      <LibraryAddHint />
    </View>
  );
}

import Barcode from "lucide-react-native/icons/barcode";
import { memo } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { useDatabase } from "@/db/DatabaseProvider";
import { deleteFoodLibraryItem } from "@/db/foodLibrary";
import { entryBasketArgs } from "@/diet/basket/basketArgs";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { buildAddToLogRoute } from "@/food/history/buildAddToLogRoute";
import { SwipeableEntryRow } from "@/food/rows/SwipeableEntryRow";
import type { FoodLibraryRow } from "@/records/rows.types";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";
import { useColors } from "@/ui/theme/theme";
import { buildLibraryEditRoute, libraryRowToHistoryRow } from "./buildLibraryEditRoute";

interface LibraryFoodRowProps {
  food: FoodLibraryRow;
  deleteTitle: string;
  deleteMessage: string;
  onAddToDish: (food: FoodLibraryRow) => void;
}

/** 100 g of a food, with all that can be done with it. */
export const LibraryFoodRow = memo(function LibraryFoodRow({
  food,
  onAddToDish,
  ...deletion
}: LibraryFoodRowProps) {
  const db = useDatabase();
  const { id, barcode } = food;
  const basketItemId = useSimulationBasketStore(
    ({ items }) => items.find(({ source_entry_id }) => source_entry_id === id)?.id,
  );
  const { add, remove } = useSimulationBasketStore.getState();
  const loggable = libraryRowToHistoryRow(food);
  return (
    <SwipeableEntryRow
      id={id}
      name={food.name}
      kcal={loggable.kcal}
      quantity={loggable.quantity}
      protein={loggable.protein_g}
      fat={loggable.fat_g}
      carbs={loggable.carbs_g}
      fiber={loggable.fiber_g}
      badgeIcon={barcode ? <BarcodeBadge /> : null}
      editRoute={buildLibraryEditRoute(food)}
      addToLogRoute={buildAddToLogRoute(loggable)}
      {...deletion}
      deleteKind="library"
      onDelete={() => deleteFoodLibraryItem(db, id)}
      detailBasketActions
      inSimBasket={basketItemId !== undefined}
      onAddToSimBasket={() => {
        const args = entryBasketArgs({ ...loggable, tag_id: null });
        add(db, args, id).catch(tellSaveFailure("addToSimulation"));
      }}
      onRemoveFromSimBasket={() => {
        if (basketItemId) remove(db, basketItemId).catch(tellSaveFailure("removeFromSimulation"));
      }}
      onAddToDish={() => onAddToDish(food)}
    />
  );
});

function BarcodeBadge() {
  const { t } = useTranslation();
  const { sub } = useColors();
  return (
    <View role="img" aria-label={t("foodLibrary.hasBarcode")}>
      <Barcode size={14} color={sub} />
    </View>
  );
}

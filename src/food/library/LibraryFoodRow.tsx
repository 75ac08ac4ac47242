import { replaceEqualDeep } from "@tanstack/react-query";
import Barcode from "lucide-react-native/icons/barcode";
import { memo } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { deleteFoodLibraryItem } from "@/db/tables/foodLibrary";
import { buildAddToLogRoute } from "@/food/history/buildAddToLogRoute";
import { SwipeableEntryRow } from "@/food/rows/SwipeableEntryRow";
import { useSimBasketActions } from "@/food/rows/useSimBasketActions";
import type { FoodLibraryRow } from "@/records/rows.types";
import { toTotals } from "@/records/totals";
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
  const loggable = libraryRowToHistoryRow(food);
  const simBasketActions = useSimBasketActions(id, { ...loggable, tag_id: null });
  return (
    <SwipeableEntryRow
      id={id}
      name={food.name}
      {...toTotals(loggable)}
      quantity={loggable.quantity}
      badgeIcon={barcode ? <BarcodeBadge /> : null}
      editRoute={buildLibraryEditRoute(food)}
      addToLogRoute={buildAddToLogRoute(loggable)}
      {...deletion}
      deleteKind="library"
      onDelete={() => deleteFoodLibraryItem(db, id)}
      detailBasketActions
      {...simBasketActions}
      onAddToDish={() => onAddToDish(food)}
    />
  );
}, isSame);

/** Each read of a long list gives new objects for the same foods. */
function isSame(last: LibraryFoodRowProps, next: LibraryFoodRowProps): boolean {
  return replaceEqualDeep(last, next) === last;
}

function BarcodeBadge() {
  const { t } = useTranslation();
  const { sub } = useColors();
  return (
    <View role="img" aria-label={t("foodLibrary.hasBarcode")}>
      <Barcode size={14} color={sub} />
    </View>
  );
}

import Trash2 from "lucide-react-native/icons/trash-2";
import { useTranslation } from "react-i18next";
import { simBasketSwipeAction } from "@/food/rows/simBasketSwipeAction";
import { type IngredientRow, rowKcalPer100 } from "@/records/ingredientRows";
import { type SwipeAction, SwipeableRow } from "@/ui/lists/SwipeableRow";
import { memoControl } from "@/ui/memoControl";
import { useColors } from "@/ui/theme/theme";
import { IngredientRowBody } from "./IngredientRowBody";

interface IngredientCardProps {
  row: IngredientRow;
  hasBarcode: boolean;
  onPress: () => void;
  onRemove: () => void;
  onAddToSimulation?: () => void;
}

/** An ingredient in the list of a dish editor. */
export const IngredientCard = memoControl(function IngredientCard({
  row,
  hasBarcode,
  onPress,
  onRemove,
  onAddToSimulation,
}: IngredientCardProps) {
  const { t } = useTranslation();
  const { swipeDanger, swipeIcon, simulation } = useColors();
  const remove: SwipeAction = {
    key: "remove",
    icon: <Trash2 size={20} color={swipeIcon} />,
    backgroundColor: swipeDanger,
    accessibilityLabel: t("common.delete"),
    confirm: {
      title: t("addDish.removeIngredientTitle"),
      message: t("addDish.removeIngredientMessage"),
      confirmLabel: t("common.delete"),
    },
    onPress: onRemove,
  };
  const simulate = onAddToSimulation && {
    color: simulation,
    label: t("simulation.addToSimulation"),
    inBasket: false,
    onPress: onAddToSimulation,
  };
  return (
    <SwipeableRow
      leftActions={[remove]}
      rightActions={simulate ? [simBasketSwipeAction(simulate)] : []}
    >
      <IngredientRowBody
        name={row.food_name}
        hasBarcode={hasBarcode}
        kcalPer100={rowKcalPer100(row)}
        weight={row.weight}
        pieces={row.pieces}
        kcalUnit={t("addEntry.kcalUnit")}
        hint={t("addDish.tapToEditIngredient")}
        onPress={onPress}
      />
    </SwipeableRow>
  );
});

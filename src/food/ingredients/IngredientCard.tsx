import Trash2 from "lucide-react-native/icons/trash-2";
import { simBasketSwipeAction } from "@/food/rows/simBasketSwipeAction";
import { type SwipeAction, SwipeableRow } from "@/ui/lists/SwipeableRow";
import { memoControl } from "@/ui/memoControl";
import { useColors } from "@/ui/theme/theme";
import { IngredientRowBody, type IngredientRowBodyProps } from "./IngredientRowBody";

interface IngredientCardProps
  extends Omit<IngredientRowBodyProps, "muted" | "weightInput" | "pieces"> {
  pieces: string;
  removeLabel: string;
  removeTitle: string;
  removeMessage: string;
  addToSimulationLabel: string;
  onRemove: () => void;
  onAddToSimulation?: () => void;
}

/** An ingredient in the list of a dish editor. */
export const IngredientCard = memoControl(function IngredientCard({
  removeLabel,
  removeTitle,
  removeMessage,
  addToSimulationLabel,
  onRemove,
  onAddToSimulation,
  ...body
}: IngredientCardProps) {
  const { swipeDanger, swipeIcon, simulation } = useColors();
  const remove: SwipeAction = {
    key: "remove",
    icon: <Trash2 size={20} color={swipeIcon} />,
    backgroundColor: swipeDanger,
    accessibilityLabel: removeLabel,
    confirm: { title: removeTitle, message: removeMessage, confirmLabel: removeLabel },
    onPress: onRemove,
  };
  const simulate = onAddToSimulation && {
    color: simulation,
    label: addToSimulationLabel,
    inBasket: false,
    onPress: onAddToSimulation,
  };
  return (
    <SwipeableRow
      leftActions={[remove]}
      rightActions={simulate ? [simBasketSwipeAction(simulate)] : []}
    >
      <IngredientRowBody {...body} />
    </SwipeableRow>
  );
});

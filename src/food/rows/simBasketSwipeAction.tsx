import FlaskConical from "lucide-react-native/icons/flask-conical";
import FlaskConicalOff from "lucide-react-native/icons/flask-conical-off";
import type { SwipeAction } from "@/ui/lists/SwipeableRow";

interface SimBasketAction {
  color: string;
  label: string;
  /** Whether a tap takes the food out of the basket. */
  inBasket: boolean;
  onPress: () => void;
}

/** Puts a food into the basket for trying out meals. */
export function simBasketSwipeAction({
  color,
  label,
  inBasket,
  onPress,
}: SimBasketAction): SwipeAction {
  const Flask = inBasket ? FlaskConicalOff : FlaskConical;
  return {
    key: "simBasket",
    icon: <Flask size={20} color="#ffffff" />,
    backgroundColor: color,
    accessibilityLabel: label,
    onPress,
  };
}

import Utensils from "lucide-react-native/icons/utensils";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { SwipeableRow } from "@/ui/lists/SwipeableRow";
import { useColors } from "@/ui/theme/theme";

interface UseAsFoodSwipeRowProps {
  onUseAsFood: () => void;
  /** Shows now and then that the row can be swiped. */
  peek?: boolean;
  children: ReactNode;
}

/** An ingredient that a swipe to the left logs as a food of its own. */
export function UseAsFoodSwipeRow({ onUseAsFood, peek, children }: UseAsFoodSwipeRowProps) {
  const { t } = useTranslation();
  const { swipeInfo, swipeIcon } = useColors();
  const useAsFood = {
    key: "useAsFood",
    icon: <Utensils size={20} color={swipeIcon} />,
    backgroundColor: swipeInfo,
    accessibilityLabel: t("logDish.useAsFood"),
    onPress: onUseAsFood,
  };
  return (
    <SwipeableRow peek={peek} rightActions={[useAsFood]}>
      {children}
    </SwipeableRow>
  );
}

import { useShadows } from "@/ui/theme/theme";
import { Card, type CardProps } from "./Card";
import { PressableCard } from "./PressableCard";
import { RowCardBody, type RowCardBodyProps } from "./RowCardBody";
import { useSwipeActions, useSwipeCardRadius } from "./swipeRowContext";

interface RowCardProps extends RowCardBodyProps, Pick<CardProps, "style"> {
  /** Makes the row a button. */
  onPress?: () => void;
  accessibilityLabel?: string;
  shadow?: "row" | "card";
  /** Placement of the row. */
  className?: string;
}

/**
 * A row of a list. In a `SwipeableRow` its corners follow the swipe.
 *
 *     <RowCard onPress={open} chevron>
 *       <Text className="text-[15px] text-foreground">{dish.name}</Text>
 *     </RowCard>
 */
export function RowCard({
  onPress,
  accessibilityLabel,
  shadow = "row",
  className = "mb-2",
  style,
  ...bodyProps
}: RowCardProps) {
  const shadows = useShadows();
  const swipeRadius = useSwipeCardRadius();
  const swipeActions = useSwipeActions();
  const cardProps = {
    className,
    elevated: shadow === "card",
    style: [shadow === "row" && shadows.row, style, swipeRadius],
    children: <RowCardBody {...bodyProps} />,
    ...swipeActions,
  };
  if (!onPress) return <Card accessible {...cardProps} />;
  return <PressableCard onPress={onPress} accessibilityLabel={accessibilityLabel} {...cardProps} />;
}

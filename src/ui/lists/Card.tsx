import { Platform, type ViewProps } from "react-native";
import { type AnimatedProps, LinearTransition } from "react-native-reanimated";
import { AnimatedView } from "@/ui/theme/animated";
import { useShadows } from "@/ui/theme/theme";
import { useSwipeCardRadius } from "./swipeRowContext";

export interface CardProps extends AnimatedProps<ViewProps> {
  padding?: "none" | "sm" | "md" | "lg";
  elevated?: boolean;
  variant?: "card" | "alt";
  className?: string;
}

const RESIZING = LinearTransition.duration(200);
const PADDINGS = { none: "", sm: "p-3", md: "p-4", lg: "p-5" };
const BACKGROUNDS = { card: "bg-card", alt: "bg-card-alt" };

export function Card({
  padding = "md",
  elevated = true,
  variant = "card",
  className = "",
  style,
  ...viewProps
}: CardProps) {
  const shadows = useShadows();
  // A browser measures in the window: when rows move up, each card would slide after its own row,
  // which cuts off what reaches out of it.
  const isCarried = useSwipeCardRadius() !== undefined && Platform.OS === "web";
  return (
    <AnimatedView
      layout={isCarried ? undefined : RESIZING}
      {...viewProps}
      className={`rounded-card ${BACKGROUNDS[variant]} ${PADDINGS[padding]} ${className}`}
      style={[elevated && shadows.card, style]}
    />
  );
}

import { Platform, type ViewProps } from "react-native";
import { type AnimatedProps, LinearTransition } from "react-native-reanimated";
import { AnimatedView } from "@/ui/theme/animated";
import { useShadows } from "@/ui/theme/theme";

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
  return (
    <AnimatedView
      // A browser measures in the window: each card would slide after what has moved it.
      layout={Platform.OS === "web" ? undefined : RESIZING}
      {...viewProps}
      className={`rounded-card ${BACKGROUNDS[variant]} ${PADDINGS[padding]} ${className}`}
      style={[elevated && shadows.card, style]}
    />
  );
}

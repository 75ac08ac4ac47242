import type { ReactNode } from "react";
import { Text, View } from "react-native";

type Tracking = "0.5px" | "0.6px" | "0.8px";

interface SectionHeaderProps {
  label: string;
  uppercase?: boolean;
  tracking?: Tracking;
  /** Placement of the whole header. */
  className?: string;
  /** Stands at the right end of the line. */
  action?: ReactNode;
  numberOfLines?: number;
}

const TRACKING_CLASSES: Record<Tracking, string> = {
  "0.5px": "tracking-[0.5px]",
  "0.6px": "tracking-[0.6px]",
  "0.8px": "tracking-[0.8px]",
};

export function SectionHeader({
  label,
  uppercase = false,
  tracking = uppercase ? "0.8px" : "0.6px",
  className = "mb-2",
  action,
  numberOfLines,
}: SectionHeaderProps) {
  const type = `text-xs font-semibold text-muted ${TRACKING_CLASSES[tracking]} ${uppercase ? "uppercase" : ""}`;
  const text = (placement: string) => (
    <Text
      accessibilityRole="header"
      numberOfLines={numberOfLines}
      className={`${type} ${placement}`}
    >
      {label}
    </Text>
  );
  if (!action) return text(className);
  return (
    <View className={`flex-row items-center justify-between gap-2 ${className}`}>
      {text("shrink")}
      {action}
    </View>
  );
}

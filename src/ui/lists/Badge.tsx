import type { ReactNode } from "react";
import { Text, View } from "react-native";

const SIZES = {
  small: { box: "px-1 py-px", text: "text-[9px]" },
  default: { box: "px-1.5 py-0.5", text: "text-[10px]" },
  large: { box: "px-2.5 py-1", text: "text-[12px]" },
};

interface BadgeLook {
  size?: keyof typeof SIZES;
  /** A line around it in place of the background class. */
  bordered?: boolean;
  bgClassName?: string;
  textClassName?: string;
  /** Colours win over classes. */
  bgColor?: string;
  textColor?: string;
  /** Only for a bordered badge. */
  borderColor?: string;
  numberOfLines?: number;
  className?: string;
}

/** A badge that shows only an icon has to say what it means. */
type BadgeContent =
  | { label: string; icon?: ReactNode; accessibilityLabel?: string }
  | { label?: string; icon: ReactNode; accessibilityLabel: string };

type BadgeProps = BadgeLook & BadgeContent;

export function Badge({
  label,
  icon,
  accessibilityLabel,
  size = "default",
  bordered = false,
  bgClassName = "",
  textClassName = "text-foreground",
  bgColor,
  textColor,
  borderColor,
  numberOfLines,
  className = "",
}: BadgeProps) {
  const { box, text } = SIZES[size];
  const surface = bordered ? "border border-border" : bgClassName;
  return (
    <View
      accessible={accessibilityLabel !== undefined}
      aria-label={accessibilityLabel}
      className={`flex-row items-center justify-center gap-1 rounded-md ${box} ${surface} ${className}`}
      style={{
        ...(bgColor && { backgroundColor: bgColor }),
        ...(bordered && borderColor && { borderColor }),
      }}
    >
      {icon}
      {label ? (
        <Text
          numberOfLines={numberOfLines}
          className={`shrink font-semibold ${text} ${textClassName}`}
          style={textColor ? { color: textColor } : undefined}
        >
          {label}
        </Text>
      ) : null}
    </View>
  );
}

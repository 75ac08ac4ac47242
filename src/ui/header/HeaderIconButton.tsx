import type { ReactNode } from "react";
import { Pressable } from "react-native";

interface HeaderIconButtonProps {
  icon: ReactNode;
  onPress: () => void;
  accessibilityLabel: string;
  disabled?: boolean;
  compact?: boolean;
  /** Drawn over the icon, such as a dot. */
  children?: ReactNode;
}

export function HeaderIconButton({
  icon,
  onPress,
  accessibilityLabel,
  disabled = false,
  compact = false,
  children,
}: HeaderIconButtonProps) {
  return (
    <Pressable
      onPress={onPress}
      disabled={disabled}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      hitSlop={compact ? 4 : 8}
      className={`items-center justify-center active:opacity-60 ${compact ? "h-9 w-9" : "h-11 w-11"} ${disabled ? "opacity-40" : ""}`}
    >
      {icon}
      {children}
    </Pressable>
  );
}

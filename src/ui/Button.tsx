import type { ReactNode } from "react";
import { ActivityIndicator, type PressableProps, Text, View } from "react-native";
import { haptics } from "@/platform/haptics";
import { AnimatedPressable } from "@/ui/theme/animated";
import { usePressScale } from "@/ui/theme/motion";
import { mixHex, type Palette } from "@/ui/theme/palette";
import { useColors } from "@/ui/theme/theme";

export type ButtonVariant = "primary" | "secondary" | "destructive" | "ghost";
export type ButtonSize = "sm" | "md" | "lg";

/** Every other press or accessibility property goes to the pressable and wins over the defaults. */
interface ButtonProps extends Omit<PressableProps, "children" | "style" | "disabled"> {
  label: string;
  /** A square with the icon alone; the label is then only spoken. */
  iconOnly?: boolean;
  variant?: ButtonVariant;
  size?: ButtonSize;
  /** Shows a spinner and takes no presses. */
  loading?: boolean;
  icon?: ReactNode;
  iconPosition?: "left" | "right";
  disabled?: boolean;
  className?: string;
  /** #rrggbb in place of the accent. */
  color?: string;
}

/** `slop` adds to the height what is missing to a comfortable touch target. */
const SIZES: Record<ButtonSize, { padding: string; gap: string; text: string; slop: number }> = {
  sm: { padding: "px-3 py-1.5", gap: "gap-1.5", text: "text-xs", slop: 9 },
  md: { padding: "px-4 py-2.5", gap: "gap-2", text: "text-sm", slop: 3 },
  lg: { padding: "px-5 py-3.5", gap: "gap-2", text: "text-[15px] leading-5", slop: 0 },
};

/**
 *     <Button size="md" variant="secondary" label={t("common.tryAgain")} onPress={reload} />
 */
export function Button({
  label,
  iconOnly = false,
  variant = "primary",
  size = "lg",
  loading = false,
  icon,
  iconPosition = "left",
  disabled = false,
  className = "",
  color,
  onPressIn,
  onPressOut,
  ...pressableProps
}: ButtonProps) {
  const colors = useColors();
  const press = usePressScale();
  const { background, text, border } = variantColors(variant, color ?? colors.tabTint, colors);
  const isDisabled = disabled || loading;
  const { padding, gap, text: textClassName, slop } = SIZES[size];
  const iconBox = icon ? <View>{icon}</View> : null;
  const isIconLeft = iconOnly || iconPosition === "left";

  return (
    <AnimatedPressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={loading}
      hitSlop={iconOnly ? 4 : { top: slop, bottom: slop }}
      {...pressableProps}
      disabled={isDisabled}
      onPressIn={(event) => {
        press.onPressIn();
        if (variant === "primary" || variant === "destructive") haptics.tap();
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        press.onPressOut();
        onPressOut?.(event);
      }}
      className={`items-center justify-center rounded-control border ${iconOnly ? "h-10 w-10" : padding} ${isDisabled ? "opacity-50" : ""} ${className}`}
      style={[{ backgroundColor: background, borderColor: border }, press.style]}
    >
      {/* The hidden content keeps the button's size while the spinner runs. */}
      <View className={`flex-row items-center ${gap} ${loading ? "opacity-0" : ""}`}>
        {isIconLeft && iconBox}
        {!iconOnly && (
          <Text
            className={`shrink text-center font-semibold ${textClassName}`}
            style={{ color: text }}
          >
            {label}
          </Text>
        )}
        {!isIconLeft && iconBox}
      </View>
      {loading && <ActivityIndicator className="absolute" size="small" color={text} />}
    </AnimatedPressable>
  );
}

function variantColors(variant: ButtonVariant, base: string, colors: Palette) {
  switch (variant) {
    case "primary":
      return { background: base, text: "#ffffff", border: "transparent" };
    case "secondary":
      return { background: mixHex(base, colors.card, 0.06), text: base, border: base };
    case "destructive":
      return { background: colors.dangerStrong, text: "#ffffff", border: "transparent" };
    case "ghost":
      return { background: "transparent", text: colors.sub, border: "transparent" };
  }
}

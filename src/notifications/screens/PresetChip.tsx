import { Pressable, type StyleProp, Text, type ViewStyle } from "react-native";
import { AnimatedView } from "@/ui/animated";
import { CHIP_TOUCH_SLOP } from "@/ui/Chip";
import { usePressScale } from "@/ui/theme";

interface PresetChipProps {
  label: string;
  selected: boolean;
  onPress: () => void;
  wrapperStyle?: StyleProp<ViewStyle>;
  /** The space around the label. */
  paddingClassName?: string;
  accessibilityLabel?: string;
}

/** Gives the chips of a row equal shares of its width. */
export const EQUAL_SHARE: ViewStyle = { flex: 1 };

export function PresetChip({
  label,
  selected,
  onPress,
  wrapperStyle,
  paddingClassName = "px-3 py-2",
  accessibilityLabel,
}: PresetChipProps) {
  const { style, ...pressHandlers } = usePressScale(0.94);
  const colors = selected ? "border-tint bg-tint" : "border-transparent bg-tint/10";
  return (
    <Pressable
      role="button"
      aria-selected={selected}
      aria-label={accessibilityLabel}
      onPress={onPress}
      {...pressHandlers}
      hitSlop={CHIP_TOUCH_SLOP}
      style={wrapperStyle}
    >
      <AnimatedView
        className={`items-center justify-center rounded-control border ${paddingClassName} ${colors}`}
        style={style}
      >
        <Text className={`text-sm font-semibold ${selected ? "text-white" : "text-tint"}`}>
          {label}
        </Text>
      </AnimatedView>
    </Pressable>
  );
}

import { Pressable, type StyleProp, Text, type ViewStyle } from "react-native";
import { AnimatedView } from "@/ui/theme/animated";
import { usePressScale } from "@/ui/theme/motion";

export interface ChipBaseProps {
  label: string;
  selected: boolean;
  onPress?: () => void;
  accessibilityLabel?: string;
  /** For the pressable around the box. */
  wrapperStyle?: StyleProp<ViewStyle>;
  pressScale?: boolean;
}

interface ChipFrameProps extends ChipBaseProps {
  /** The box's padding and colours. */
  className: string;
  textClassName: string;
}

/** What all chips have in common; each kind adds its own look. */
export function ChipFrame({
  label,
  selected,
  onPress,
  accessibilityLabel,
  className,
  textClassName,
  wrapperStyle,
  pressScale = true,
}: ChipFrameProps) {
  const { style, ...pressHandlers } = usePressScale(0.94);
  return (
    <Pressable
      role="button"
      aria-selected={selected}
      aria-label={accessibilityLabel}
      onPress={onPress}
      {...(pressScale && pressHandlers)}
      hitSlop={CHIP_TOUCH_SLOP}
      style={wrapperStyle}
    >
      <AnimatedView
        className={`items-center justify-center rounded-control border ${className}`}
        style={style}
      >
        <Text className={textClassName}>{label}</Text>
      </AnimatedView>
    </Pressable>
  );
}

/** Makes up for what the chip lacks to a thumb's size. Chips of a row are at least 6 apart. */
export const CHIP_TOUCH_SLOP = { top: 7, bottom: 7, left: 3, right: 3 };

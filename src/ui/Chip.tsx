import { Pressable, type StyleProp, Text, type ViewStyle } from "react-native";
import { AnimatedView } from "./animated";
import { usePressScale } from "./theme";

export interface ChipProps {
  label: string;
  selected: boolean;
  onPress?: () => void;
  /** Accent-coloured text while it is not selected. */
  emphasize?: boolean;
  selectedClassName?: string;
  unselectedClassName?: string;
  /** The label's colour in place of the automatic one. */
  textClassName?: string;
  className?: string;
  /** For the pressable around the box. */
  wrapperStyle?: StyleProp<ViewStyle>;
  pressScale?: boolean;
}

export function Chip({
  label,
  selected,
  onPress,
  emphasize = false,
  selectedClassName = "bg-tint border-tint",
  unselectedClassName = "bg-input-bg border-input-border",
  textClassName,
  className = "",
  wrapperStyle,
  pressScale = true,
}: ChipProps) {
  const { style, ...pressHandlers } = usePressScale(0.94);
  const restingText = emphasize ? "text-tint" : "text-muted";
  const textColor = textClassName ?? (selected ? "text-white" : restingText);
  const boxColors = selected ? selectedClassName : unselectedClassName;
  return (
    <Pressable
      role="button"
      aria-selected={selected}
      onPress={onPress}
      {...(pressScale && pressHandlers)}
      hitSlop={CHIP_TOUCH_SLOP}
      style={wrapperStyle}
    >
      <AnimatedView
        className={`items-center justify-center rounded-control border px-4 py-2 ${boxColors} ${className}`}
        style={style}
      >
        <Text className={`text-xs font-medium ${textColor}`}>{label}</Text>
      </AnimatedView>
    </Pressable>
  );
}

/** Makes up for what the chip's height lacks to a thumb's. */
export const CHIP_TOUCH_SLOP = { top: 5, bottom: 5 };

import { type ReactNode, useState } from "react";
import { Text, View } from "react-native";
import { haptics } from "@/platform/haptics";
import { FAB_SIZE } from "@/ui/screen/floatingButton";
import { AnimatedPressable, AnimatedView } from "@/ui/theme/animated";
import { usePressScale } from "@/ui/theme/motion";
import { useColors, useShadows } from "@/ui/theme/theme";
import { useLingering } from "@/ui/useLingering";
import { FabHint, HINT_CLOSING_MS } from "./FabHint";
import { useBasketFabAnimations } from "./useBasketFabAnimations";

interface ExtendableFabProps {
  visible: boolean;
  /** #rrggbb, as the background is. */
  tintColor: string;
  backgroundColor?: string;
  icon: ReactNode;
  /** A count at the corner. */
  badge?: number;
  onPress: () => void;
  accessibilityLabel: string;
  onLongPress?: () => void;
  delayLongPress?: number;
  hint?: string;
  showHint?: boolean;
  /** The hint has been read, or its time is over. */
  onHintDismiss?: () => void;
  hintDurationMs?: number;
}

/** A floating button that slides in from the right, and can unfold to say something. */
export function ExtendableFab({
  visible,
  tintColor,
  backgroundColor,
  icon,
  badge,
  onPress,
  accessibilityLabel,
  onLongPress,
  delayLongPress,
  hint = "",
  showHint = false,
  onHintDismiss,
  hintDurationMs = 5500,
}: ExtendableFabProps) {
  const { card } = useColors();
  const { raised } = useShadows();
  const background = backgroundColor ?? card;
  const [width, setWidth] = useState(0);
  const { containerStyle, badgeStyle } = useBasketFabAnimations(visible, badge ?? 0, width);
  const press = usePressScale(0.92);

  const isHinting = showHint && hint !== "";
  const isHintMounted = useLingering(isHinting, HINT_CLOSING_MS);

  return (
    <AnimatedView
      pointerEvents={visible ? "auto" : "none"}
      aria-hidden={!visible}
      className="self-end"
      style={containerStyle}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <AnimatedPressable
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        // Not `disabled`: in a browser its icon would then take taps while it is hidden.
        tabIndex={visible ? 0 : -1}
        delayLongPress={delayLongPress}
        onPressIn={() => {
          press.onPressIn();
          haptics.tapMedium();
        }}
        onPressOut={press.onPressOut}
        onPress={() => {
          if (isHinting) onHintDismiss?.();
          onPress();
        }}
        onLongPress={onLongPress}
        className="flex-row items-center justify-end rounded-control border"
        style={[
          raised,
          { height: FAB_SIZE, borderColor: tintColor, backgroundColor: background },
          press.style,
        ]}
      >
        {isHintMounted && (
          <FabHint
            key={hint}
            text={hint}
            isOpen={isHinting}
            durationMs={hintDurationMs}
            onTimeUp={() => onHintDismiss?.()}
            tintColor={tintColor}
            backgroundColor={background}
          />
        )}
        {/* The button's line takes a point on each side. */}
        <View
          className="items-center justify-center"
          style={{ width: FAB_SIZE - 2, height: FAB_SIZE - 2 }}
        >
          {icon}
        </View>
        {badge !== undefined && !isHintMounted && (
          <AnimatedView className="absolute right-1 top-1" style={badgeStyle}>
            <Text className="text-[11px] font-bold leading-[14px]" style={{ color: tintColor }}>
              {badge}
            </Text>
          </AnimatedView>
        )}
      </AnimatedPressable>
    </AnimatedView>
  );
}

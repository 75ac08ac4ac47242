import { memo, useEffect, useMemo, useState } from "react";
import { Text, useWindowDimensions, View } from "react-native";
import { Gesture, GestureDetector, State } from "react-native-gesture-handler";
import { useAnimatedStyle, useSharedValue, withSpring } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { AnimatedView } from "@/ui/theme/animated";
import { isReduceMotionEnabled, springs } from "@/ui/theme/motion";
import { useStableCallback } from "@/ui/useStableCallback";
import { adjustable } from "./adjustable";
import { clampToTicks, fractionFromValue, nearestMultiple, valueFromFraction } from "./tickScale";

const THUMB_SIZE = 22;

interface NumberSliderProps {
  /** What the slider sets, for screen readers. */
  accessibilityLabel: string;
  value: number;
  onChange: (value: number) => void;
  /** At least two, in rising order. Every gap between them takes the same room. */
  ticks: readonly number[];
  step: number;
  unit: string;
  className?: string;
}

export function NumberSlider({
  accessibilityLabel,
  value,
  onChange,
  ticks,
  step,
  unit,
  className = "",
}: NumberSliderProps) {
  const [trackWidth, setTrackWidth] = useState(0);
  const { thumbX, gesture } = useThumb({
    restingX: fractionFromValue(ticks, value) * trackWidth,
    trackWidth,
    onTouch: (x) => onChange(valueFromFraction(ticks, trackWidth && x / trackWidth, step)),
  });

  const fillStyle = useAnimatedStyle(() => ({ transform: [{ translateX: thumbX.value }] }));
  const thumbStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: thumbX.value - THUMB_SIZE / 2 }],
  }));

  const stepTowards = (direction: 1 | -1) => {
    const next = clampToTicks(ticks, nearestMultiple(value + direction * step, step));
    // A value beyond the ticks must not be lowered by a step up.
    if ((next - value) * direction > 0) onChange(next);
  };

  return (
    <View className={className}>
      <GestureDetector gesture={gesture} touchAction="pan-y">
        <View
          {...adjustable(stepTowards)}
          aria-label={accessibilityLabel}
          aria-valuemin={ticks[0]}
          aria-valuemax={ticks.at(-1)}
          aria-valuenow={value}
          aria-valuetext={`${value}${unit}`}
          onLayout={(event) => setTrackWidth(event.nativeEvent.layout.width)}
          className="justify-center py-3"
        >
          <View className="h-1.5 overflow-hidden rounded-full bg-border">
            {/* It comes in from the left, so that nothing is filled before the track is measured. */}
            <AnimatedView
              className="absolute right-full h-full w-full rounded-full bg-tint"
              style={fillStyle}
            />
          </View>
          <AnimatedView
            className="pointer-events-none absolute rounded-full border-2 border-card bg-tint"
            style={[{ width: THUMB_SIZE, height: THUMB_SIZE }, thumbStyle]}
          />
        </View>
      </GestureDetector>
      <TickLabels ticks={ticks} unit={unit} trackWidth={trackWidth} />
    </View>
  );
}

interface ThumbOptions {
  /** Where the thumb belongs while no finger moves it. */
  restingX: number;
  trackWidth: number;
  /** Not called for a finger that scrolls the screen from here. */
  onTouch: (x: number) => void;
}

/** A finger that has moved so far drags the thumb, or scrolls the screen if that was up or down. */
const MOVE_PX = 10;

/** The thumb's place on the track, and the gesture that moves it. */
function useThumb({ restingX, trackWidth, onTouch }: ThumbOptions) {
  const thumbX = useSharedValue(0);
  const [isDragged, setIsDragged] = useState(false);
  const report = useStableCallback(onTouch);

  useEffect(() => {
    // Every value set on the way would pull the thumb out from under the finger.
    if (isDragged) return;
    thumbX.value = isReduceMotionEnabled() ? restingX : withSpring(restingX, springs.standard);
  }, [restingX, isDragged, thumbX]);

  const gesture = useMemo(() => {
    const follow = ({ x }: { x: number }) => {
      "worklet";
      thumbX.value = Math.min(Math.max(x, 0), trackWidth);
      scheduleOnRN(report, x);
    };
    return Gesture.Pan()
      .activeOffsetX([-MOVE_PX, MOVE_PX])
      .failOffsetY([-MOVE_PX, MOVE_PX])
      .hitSlop({ vertical: 9, horizontal: THUMB_SIZE / 2 })
      .onStart((event) => {
        scheduleOnRN(setIsDragged, true);
        follow(event);
      })
      .onUpdate(follow)
      .onFinalize(({ x, state, translationY }) => {
        // The touch fails as the finger is lifted, or as it scrolls if the screen hasn't cancelled it by then.
        const isTap = state === State.FAILED && Math.abs(translationY) < MOVE_PX;
        if (isTap) scheduleOnRN(report, x);
        scheduleOnRN(setIsDragged, false);
      });
  }, [trackWidth, thumbX, report]);

  return { thumbX, gesture };
}

/** In larger type neighbouring labels would run into each other. */
const MAX_LABEL_SCALE = 1.5;

interface TickLabelsProps {
  ticks: readonly number[];
  unit: string;
  trackWidth: number;
}

const TickLabels = memo(function TickLabels({ ticks, unit, trackWidth }: TickLabelsProps) {
  const { fontScale } = useWindowDimensions();
  const last = ticks.at(-1);
  const height = 16 * Math.min(Math.max(fontScale, 1), MAX_LABEL_SCALE);
  return (
    // Until the track is measured, the labels lie on top of each other.
    <View aria-hidden style={{ height, opacity: trackWidth > 0 ? 1 : 0 }}>
      {ticks.map((tick, index) => (
        <TickLabel
          // biome-ignore lint/suspicious/noArrayIndexKey: ticks may repeat, and keep their places
          key={index}
          text={`${tick}${unit}${tick === last ? "+" : ""}`}
          x={(index / (ticks.length - 1)) * trackWidth}
          trackWidth={trackWidth}
        />
      ))}
    </View>
  );
});

function TickLabel({ text, x, trackWidth }: { text: string; x: number; trackWidth: number }) {
  const [width, setWidth] = useState(0);
  const left = Math.max(0, Math.min(trackWidth - width, x - width / 2));
  return (
    <Text
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      maxFontSizeMultiplier={MAX_LABEL_SCALE}
      className="absolute text-[11px] text-muted"
      style={{ left }}
    >
      {text}
    </Text>
  );
}

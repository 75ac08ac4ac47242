import { memo, useCallback, useEffect, useMemo, useState } from "react";
import { Text, useWindowDimensions, View } from "react-native";
import { Gesture, GestureDetector, State } from "react-native-gesture-handler";
import { useAnimatedStyle, useSharedValue, withSpring } from "react-native-reanimated";
import { scheduleOnRN, scheduleOnUI } from "react-native-worklets";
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

/** A finger that has moved so far up or down scrolls. */
const SCROLL_OFFSET = 10;

/** The thumb's place on the track, and the gesture that moves it. */
function useThumb({ restingX, trackWidth, onTouch }: ThumbOptions) {
  const thumbX = useSharedValue(0);
  const isDragged = useSharedValue(false);
  const report = useStableCallback(onTouch);

  const rest = useCallback(() => {
    const isAnimated = !isReduceMotionEnabled();
    scheduleOnUI(() => {
      // Every value set on the way would pull the thumb out from under the finger.
      if (isDragged.value) return;
      thumbX.value = isAnimated ? withSpring(restingX, springs.standard) : restingX;
    });
  }, [restingX, thumbX, isDragged]);
  useEffect(rest, [rest]);
  const goBack = useStableCallback(rest);

  const gesture = useMemo(() => {
    const onTrack = (x: number) => {
      "worklet";
      return Math.min(Math.max(x, 0), trackWidth);
    };
    const follow = ({ x }: { x: number }) => {
      "worklet";
      thumbX.value = onTrack(x);
      scheduleOnRN(report, x);
    };
    return (
      Gesture.Pan()
        // A vertical scroll of the screen wins.
        .activeOffsetX([-4, 4])
        .failOffsetY([-SCROLL_OFFSET, SCROLL_OFFSET])
        .hitSlop({ vertical: 9, horizontal: THUMB_SIZE / 2 })
        .onBegin(({ x }) => {
          thumbX.value = onTrack(x);
        })
        .onStart((event) => {
          isDragged.value = true;
          follow(event);
        })
        .onUpdate(follow)
        .onEnd(({ x }) => {
          thumbX.value = withSpring(onTrack(x), springs.press);
        })
        .onFinalize(({ state, translationY }) => {
          const isScroll = state === State.CANCELLED || Math.abs(translationY) >= SCROLL_OFFSET;
          if (isDragged.value) isDragged.value = false;
          else if (isScroll) scheduleOnRN(goBack);
          else scheduleOnRN(report, thumbX.value);
        })
    );
  }, [trackWidth, thumbX, isDragged, report, goBack]);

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

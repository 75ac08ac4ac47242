import { useEffect } from "react";
import { Platform } from "react-native";
import {
  interpolate,
  interpolateColor,
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from "react-native-reanimated";
import { useShadows } from "@/ui/theme/theme";

export const MODE_FADE_MS = 400;
/** A mode that ends stays to be seen for a while. */
export const MODE_EXIT_DELAY_MS = 1000;

const FADE = { duration: MODE_FADE_MS, reduceMotion: ReduceMotion.Never };
const LIFT_ELEVATION = 18;
const LIFT_SHADOW_RADIUS = 18;
const SHADOW_OPACITY = 0.45;

/** The shadow of a card, which rises and takes the colour of the mode while one is active. */
export function useModeLift(active: boolean, color: string) {
  const { card } = useShadows();
  const lift = useModeProgress(active);
  const tint = useSharedValue(color);
  useEffect(() => {
    tint.value = withTiming(color, FADE);
  }, [color, tint]);

  return useAnimatedStyle(() => {
    const between = (resting: number, lifted: number) =>
      interpolate(lift.value, [0, 1], [resting, lifted]);
    const shadow = {
      shadowColor: interpolateColor(lift.value, [0, 1], [card.shadowColor, tint.value]),
      shadowOpacity: between(card.shadowOpacity, SHADOW_OPACITY),
      shadowRadius: between(card.shadowRadius, LIFT_SHADOW_RADIUS),
    };
    return IS_BROWSER
      ? { boxShadow: inCss(shadow, card.shadowOffset.height) }
      : { ...shadow, elevation: between(card.elevation, LIFT_ELEVATION) };
  });
}

/** From 0 to 1 as a mode begins, and back once it has ended. */
export function useModeProgress(active: boolean): SharedValue<number> {
  const progress = useSharedValue(active ? 1 : 0);
  useEffect(() => {
    const fade = withTiming(active ? 1 : 0, FADE);
    progress.value = active ? fade : withDelay(MODE_EXIT_DELAY_MS, fade, ReduceMotion.Never);
  }, [active, progress]);
  return progress;
}

/** There animated styles reach the page as they are, and it knows no other shadow. */
const IS_BROWSER = Platform.OS === "web";

interface Shadow {
  /** With its opacity as the last of four numbers, as interpolated colours are written. */
  shadowColor: string;
  shadowOpacity: number;
  shadowRadius: number;
}

function inCss({ shadowColor, shadowOpacity, shadowRadius }: Shadow, offsetY: number): string {
  "worklet";
  const color = shadowColor.replace(/[^,]+\)$/, `${shadowOpacity})`);
  return `0px ${offsetY}px ${shadowRadius}px ${color}`;
}

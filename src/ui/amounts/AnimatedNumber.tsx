import { useLayoutEffect, useRef, useState } from "react";
import { Text, type TextProps } from "react-native";
import { Easing, ReduceMotion, useAnimatedReaction } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { useAnimatedTarget } from "@/ui/theme/useAnimatedTarget";
import { useStableCallback } from "@/ui/useStableCallback";
import { roundAmount } from "@/values/numbers";

interface AnimatedNumberProps extends Omit<TextProps, "children"> {
  value: number;
  format?: (value: number) => string;
}

/** A text that counts to a new value. */
export function AnimatedNumber({ value, format = inDigits, ...textProps }: AnimatedNumberProps) {
  return (
    <Text {...textProps}>
      <Digits value={value} format={format} />
    </Text>
  );
}

/** While they count, nothing else of the text is drawn anew. */
function Digits({ value, format }: Required<Pick<AnimatedNumberProps, "value" | "format">>) {
  const current = useAnimatedTarget(value, COUNTING);
  const shown = useRef(value);
  const [text, setText] = useState(() => format(value));

  useLayoutEffect(() => setText(format(shown.current)), [format]);

  const show = useStableCallback((next: number) => {
    shown.current = next;
    setText(format(next));
  });
  useAnimatedReaction(
    () => current.value,
    (next, previous) => {
      if (previous !== null && next !== previous) scheduleOnRN(show, next);
    },
  );
  return text;
}

function inDigits(value: number): string {
  return String(roundAmount(value));
}

const COUNTING = {
  duration: 500,
  easing: Easing.out(Easing.cubic),
  reduceMotion: ReduceMotion.Never,
};

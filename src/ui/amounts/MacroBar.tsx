import type { TFunction } from "i18next";
import { memo, useId } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { Easing, ReduceMotion, useAnimatedStyle } from "react-native-reanimated";
import { Defs, LinearGradient, Rect, Stop, Svg } from "react-native-svg";
import { AnimatedView } from "@/ui/theme/animated";
import { useAnimatedTarget } from "@/ui/theme/useAnimatedTarget";
import { roundAmount, roundWhole } from "@/values/numbers";
import { AnimatedNumber } from "./AnimatedNumber";
import { ofContext } from "./ofContext";

export interface MacroBarProps {
  label: string;
  consumed: number;
  unit?: string;
  /** What is consumed as a share of the bar: 1 for all of it. */
  fill: number;
  color: string;
  gradientEndColor?: string;
  /** The caption and the markers. */
  textColor: string;
  /** The amounts. */
  subColor: string;
  trackColor: string;
  goal?: number;
  /** An amount to mark on the bar. */
  thresholdValue?: number;
  /** What a preview would add, as a share of the bar. */
  stackedFill?: number;
  stackedColor?: string;
  stackedValue?: number;
  /** Draws the bar alone. A screen reader doesn't find that: its amounts are said beside it. */
  hideLabelRow?: boolean;
  /** What is left of the goal, for a screen reader to say; negative if it is over. */
  left?: number | null;
  barHeight?: number;
}

/**
 * How much of one nutrient's goal is eaten, and what a preview would add to it:
 *
 *     const { text, sub, divider, macroFat } = useColors();
 *     <MacroBar
 *       label={t("common.macroAbbr.fat")}
 *       consumed={eaten}
 *       goal={goal}
 *       fill={goal ? eaten / goal : 0}
 *       color={macroFat}
 *       textColor={text}
 *       subColor={sub}
 *       trackColor={divider}
 *     />
 */
export function MacroBar({ barHeight = 7, hideLabelRow = false, ...props }: MacroBarProps) {
  const spokenAmounts = useSpokenAmounts(props);
  if (hideLabelRow) return <Bar {...props} height={barHeight} />;
  return (
    <View {...spokenAmounts} className="mb-3.5">
      <LabelRow {...props} />
      <Bar {...props} height={barHeight} />
    </View>
  );
}

/** For the element that a screen reader finds a bar's amounts at. */
export function useSpokenAmounts(props: MacroBarProps) {
  const { label, consumed, goal, unit = "g", stackedValue, left = null } = props;
  const { t } = useTranslation();
  const spoken = (amount: number) => `${roundAmount(amount)} ${unit.trim()}`;
  let text = spoken(consumed);
  if (stackedValue) text += ` + ${spoken(stackedValue)}`;
  if (goal) text += ` ${ofGoal(goal, t)} ${unit.trim()}`;
  if (left !== null) {
    const rest = roundAmount(left);
    const key = rest < 0 ? "macroBar.over" : "macroBar.left";
    text += `, ${t(key, { amount: spoken(Math.abs(rest)) })}`;
  }
  return {
    accessible: true,
    role: "progressbar",
    "aria-label": label,
    "aria-valuetext": text,
  } as const;
}

function ofGoal(goal: number, t: TFunction): string {
  const whole = roundWhole(goal);
  return `${t("macroBar.of", { context: ofContext(whole) })} ${whole}`;
}

function LabelRow({ label, consumed, goal, unit = "g", ...props }: MacroBarProps) {
  const { t } = useTranslation();
  const { textColor, subColor, stackedColor } = props;
  const stackedValue = stackedColor ? props.stackedValue : undefined;
  const strong = { color: stackedColor, fontWeight: "bold" } as const;
  const left = (goal ?? 0) - consumed - (stackedValue || 0);
  return (
    <View className="mb-1.5 flex-row flex-wrap items-baseline justify-between gap-x-3">
      <Text className="text-[13px] font-semibold" style={{ color: textColor }}>
        {label}
      </Text>
      <View className="flex-row items-baseline gap-1.5">
        {stackedValue ? (
          <Text className="text-[11px]" style={strong}>
            <AnimatedNumber value={consumed + stackedValue} />
            {unit}
          </Text>
        ) : null}
        <Text className="text-[11px]" style={{ color: subColor }}>
          <AnimatedNumber value={consumed} />
          {unit}
          {goal ? ` ${ofGoal(goal, t)}${unit}` : null}
          {goal ? (
            <Text
              style={stackedValue ? strong : undefined}
            >{` (${roundAmount(left)}${unit})`}</Text>
          ) : null}
        </Text>
      </View>
    </View>
  );
}

function Bar({
  fill,
  goal,
  color,
  gradientEndColor = `${color}b3`,
  textColor,
  trackColor,
  thresholdValue,
  stackedFill,
  stackedColor,
  height,
}: MacroBarProps & { height: number }) {
  const shares = divideBar({ fill, stackedFill, goal, thresholdValue });
  const filled = useAnimatedTarget(shares.filled, MOVING);
  const stacked = useAnimatedTarget(shares.stacked, MOVING);
  const filledStyle = useAnimatedStyle(() => ({ width: `${filled.value * 100}%` }));
  const stackedStyle = useAnimatedStyle(() => ({
    left: `${filled.value * 100}%`,
    width: `${stacked.value * 100}%`,
  }));
  return (
    <View style={{ height, borderRadius: 4, overflow: "hidden", backgroundColor: trackColor }}>
      <AnimatedView style={[{ height, borderRadius: 4, overflow: "hidden" }, filledStyle]}>
        <Gradient from={color} to={gradientEndColor} />
      </AnimatedView>
      {stackedFill !== undefined && stackedColor ? (
        <AnimatedView
          style={[
            { position: "absolute", height, borderRadius: 4, backgroundColor: stackedColor },
            stackedStyle,
          ]}
        />
      ) : null}
      {isInside(shares.threshold) ? (
        <ThresholdMarker share={shares.threshold} height={height} color={textColor} />
      ) : null}
      {isInside(shares.goal) ? (
        <View style={[marker(height, textColor), { left: `${shares.goal * 100}%` }]} />
      ) : null}
    </View>
  );
}

type BarAmounts = Pick<MacroBarProps, "fill" | "stackedFill" | "goal" | "thresholdValue">;

/** Where everything stands, as shares of the bar. Parts that don't fit are scaled down together. */
export function divideBar({ fill, stackedFill = 0, goal, thresholdValue }: BarAmounts) {
  const filled = Math.max(fill, 0);
  const stacked = Math.max(stackedFill, 0);
  const scale = 1 / Math.max(filled + stacked, 1);
  return {
    filled: filled * scale,
    stacked: stacked * scale,
    goal: goal ? scale : null,
    threshold: goal && thresholdValue ? (thresholdValue / goal) * scale : null,
  };
}

/** A marker on the bar's very end would say nothing. */
function isInside(share: number | null): share is number {
  return share !== null && share > 0 && share < 1;
}

/** It has its own component so that it appears in its place and moves only from there. */
function ThresholdMarker(props: { share: number; height: number; color: string }) {
  const share = useAnimatedTarget(props.share, MOVING);
  const style = useAnimatedStyle(() => ({ left: `${share.value * 100}%` }));
  return <AnimatedView style={[marker(props.height, props.color), style]} />;
}

function marker(height: number, color: string) {
  return { position: "absolute", width: 2, height, backgroundColor: color } as const;
}

const Gradient = memo(function Gradient({ from, to }: { from: string; to: string }) {
  const id = useId();
  return (
    <Svg width="100%" height="100%">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="0">
          <Stop offset="0" {...stopColor(from)} />
          <Stop offset="1" {...stopColor(to)} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
});

/** The phone drops the alpha digits of a stop's colour. */
function stopColor(hex: string) {
  const alpha = hex.length > 7 ? Number.parseInt(hex.slice(7), 16) / 255 : 1;
  return { stopColor: hex.slice(0, 7), stopOpacity: alpha };
}

const MOVING = {
  duration: 400,
  easing: Easing.out(Easing.cubic),
  reduceMotion: ReduceMotion.Never,
};

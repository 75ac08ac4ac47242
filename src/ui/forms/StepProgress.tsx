import type { TFunction } from "i18next";
import { useEffect, useRef } from "react";
import { useTranslation } from "react-i18next";
import { AccessibilityInfo, Pressable, View } from "react-native";
import { ReduceMotion, useAnimatedStyle } from "react-native-reanimated";
import { memoControl } from "@/ui/memoControl";
import { AnimatedView } from "@/ui/theme/animated";
import { isReduceMotionEnabled } from "@/ui/theme/motion";
import { useAnimatedTarget } from "@/ui/theme/useAnimatedTarget";

interface StepProgressProps {
  /** The names of the steps, which are spoken and not shown. */
  steps: readonly string[];
  /** Counted from 1. */
  current: number;
  onStepPress?: (step: number) => void;
  /** The last step that can be pressed; the current one if it isn't given. */
  maxReachable?: number;
  className?: string;
}

export function StepProgress({
  steps,
  current,
  onStepPress,
  maxReachable = current,
  className = "",
}: StepProgressProps) {
  const { t } = useTranslation();
  useAnnounced(nameStep(steps, current, t));
  return (
    <View className={`flex-row gap-2 ${className}`}>
      {steps.map((name, index) => (
        <Step
          key={name}
          label={nameStep(steps, index + 1, t)}
          step={index + 1}
          current={current}
          disabled={!onStepPress || index + 1 > Math.max(current, maxReachable)}
          onPress={onStepPress}
        />
      ))}
    </View>
  );
}

function nameStep(steps: readonly string[], step: number, t: TFunction): string {
  const position = t("common.stepper.stepOfTotal", { current: step, total: steps.length });
  return `${position}, ${steps[step - 1]}`;
}

/** Has a screen reader say the text when it changes. Its user wouldn't notice the new page otherwise. */
function useAnnounced(text: string) {
  const lastText = useRef(text);
  useEffect(() => {
    if (lastText.current !== text) AccessibilityInfo.announceForAccessibility(text);
    lastText.current = text;
  }, [text]);
}

interface StepProps {
  label: string;
  step: number;
  current: number;
  disabled: boolean;
  onPress?: (step: number) => void;
}

const Step = memoControl(function Step({ label, step, current, disabled, onPress }: StepProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-selected={step === current}
      disabled={disabled}
      onPress={() => onPress?.(step)}
      hitSlop={8}
      className="flex-1 pb-[26px]"
    >
      <Segment isFilled={step <= current} />
    </Pressable>
  );
});

function Segment({ isFilled }: { isFilled: boolean }) {
  const progress = useAnimatedTarget(isFilled ? 1 : 0, isReduceMotionEnabled() ? AT_ONCE : FILLING);
  const style = useAnimatedStyle(() => ({ width: `${progress.value * 100}%` }));
  return (
    <View className="h-1.5 overflow-hidden rounded-full bg-border">
      <AnimatedView className="h-full rounded-full bg-tint" style={style} />
    </View>
  );
}

const FILLING = { duration: 300, reduceMotion: ReduceMotion.Never };
const AT_ONCE = { duration: 0, reduceMotion: ReduceMotion.Never };

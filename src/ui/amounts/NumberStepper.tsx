import { useLayoutEffect, useRef } from "react";
import { Text, View } from "react-native";
import { localNumber } from "@/i18n/localNumber";
import { readAmount, roundWhole, stepValue } from "@/values/numbers";
import { adjustable } from "./adjustable";
import { DeltaChip } from "./DeltaChip";
import { StepperButton } from "./StepperButton";
import { useHoldToRepeat } from "./useHoldToRepeat";

export interface NumberStepperProps {
  label: string;
  /** The amount as a form field holds it; a text without a number counts as 0. */
  value: string;
  onChange: (value: string) => void;
  unit: string;
  step: number;
  /** The quick changes, negative ones to lower the amount. */
  deltas: readonly number[];
  min: number;
  max?: number;
  decimals?: number;
  disabled?: boolean;
  className?: string;
}

export function NumberStepper({
  label,
  value,
  onChange,
  unit,
  step,
  deltas,
  min,
  max,
  decimals = 0,
  disabled = false,
  className = "",
}: NumberStepperProps) {
  const amount = readAmount(value);
  // Steps can follow each other faster than the owner passes the new value back.
  const running = useRef(amount);
  useLayoutEffect(() => {
    running.current = amount;
  }, [amount]);

  const stepBy = (change: number) => {
    if (disabled) return;
    running.current = stepValue(running.current, change, { min, max, decimals });
    onChange(String(running.current));
  };
  const holdToStep = useHoldToRepeat(stepBy);
  const shownAmount = localNumber(decimals > 0 ? amount.toFixed(decimals) : roundWhole(amount));

  return (
    <View className={className}>
      <Text className="text-center text-xs font-semibold uppercase tracking-[0.8px] text-muted">
        {label}
      </Text>
      <View className="mt-2 flex-row items-center justify-between gap-3">
        <StepperButton direction="dec" disabled={disabled} {...holdToStep(-step)} />
        <View
          {...adjustable((direction) => stepBy(direction * step))}
          accessibilityLiveRegion="polite"
          aria-label={label}
          aria-disabled={disabled}
          aria-valuemin={min}
          aria-valuemax={max}
          aria-valuenow={amount}
          aria-valuetext={`${shownAmount} ${unit}`.trim()}
          className="shrink flex-row items-baseline gap-1"
        >
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            className="shrink text-[34px] font-bold text-foreground"
            // Digits of one width keep the unit from trembling while the amount runs.
            style={{ fontVariant: ["tabular-nums"] }}
          >
            {shownAmount}
          </Text>
          {unit ? <Text className="text-base text-muted">{unit}</Text> : null}
        </View>
        <StepperButton direction="inc" disabled={disabled} {...holdToStep(step)} />
      </View>
      <View className="mt-3 flex-row flex-wrap justify-center gap-2">
        {[...deltas]
          .sort((first, second) => first - second)
          .map((delta) => (
            <DeltaChip key={delta} delta={delta} unit={unit} onPress={stepBy} disabled={disabled} />
          ))}
      </View>
    </View>
  );
}

import type { Ref } from "react";
import { AccessibilityInfo, Text, type TextInput, type TextInputProps, View } from "react-native";
import { localNumber } from "@/i18n/localNumber";
import { StepperButton } from "@/ui/amounts/StepperButton";
import { TextField } from "@/ui/forms/TextField";
import { readAmount, stepValue } from "@/values/numbers";

interface InlineStepperFieldProps
  extends Pick<TextInputProps, "returnKeyType" | "onSubmitEditing"> {
  label: string;
  /** As it is typed. */
  value: string;
  onChange: (text: string) => void;
  step: number;
  min: number;
  max: number;
  decimals?: number;
  /** Of the buttons, in place of the accent. */
  color?: string;
  className?: string;
  ref?: Ref<TextInput>;
}

/** A number on one line with its label, to be typed or stepped. */
export function InlineStepperField({
  label,
  value,
  onChange,
  step,
  min,
  max,
  decimals = 0,
  color,
  className = "",
  ...inputProps
}: InlineStepperFieldProps) {
  const type = (text: string) => {
    if (isNumberText(text, decimals)) onChange(text);
  };
  const stepBy = (change: number) => {
    const next = String(stepValue(readAmount(value), change, { min, max, decimals }));
    onChange(next);
    // A field that said its own changes would repeat what is typed into it.
    AccessibilityInfo.announceForAccessibility(localNumber(next));
  };
  return (
    <View className={`flex-row items-center gap-3 ${className}`}>
      <Text className="flex-1 text-[15px] leading-5 text-foreground">{label}</Text>
      <StepperButton direction="dec" size={32} color={color} onPress={() => stepBy(-step)} />
      <TextField
        aria-label={label}
        placeholder="0"
        keyboardType="decimal-pad"
        textAlign="center"
        selectTextOnFocus
        value={value}
        onChangeText={type}
        submitBehavior={inputProps.returnKeyType === "next" ? "submit" : "blurAndSubmit"}
        className="w-20 !px-1 text-center font-semibold"
        {...inputProps}
      />
      <StepperButton direction="inc" size={32} color={color} onPress={() => stepBy(step)} />
    </View>
  );
}

function isNumberText(text: string, decimals: number): boolean {
  const pattern = decimals > 0 ? `^\\d*(\\.\\d{0,${decimals}})?$` : "^\\d*$";
  return new RegExp(pattern).test(text);
}

import type { ParseKeys } from "i18next";
import { useTranslation } from "react-i18next";
import { Pressable, Text, View } from "react-native";
import { memoControl } from "@/ui/memoControl";
import { readAmount, roundWhole } from "@/values/numbers";

export interface AmountPreset {
  labelKey: ParseKeys;
  value: number;
}

interface PresetGridProps {
  value: string;
  onChange: (value: string) => void;
  presets: readonly AmountPreset[];
  unit: string;
  className?: string;
}

export function PresetGrid({ value, onChange, presets, unit, className = "" }: PresetGridProps) {
  const { t } = useTranslation();
  const amount = roundWhole(readAmount(value));
  return (
    <View className={`flex-row flex-wrap gap-2 ${className}`}>
      {presets.map((preset) => (
        <Preset
          key={preset.labelKey}
          label={`${t(preset.labelKey)} (${preset.value}${unit})`}
          isCurrent={preset.value === amount}
          onPress={() => onChange(String(preset.value))}
        />
      ))}
    </View>
  );
}

interface PresetProps {
  label: string;
  isCurrent: boolean;
  onPress: () => void;
}

const Preset = memoControl(function Preset({ label, isCurrent, onPress }: PresetProps) {
  const colors = isCurrent ? "border-tint bg-tint" : "border-input-border bg-input-bg";
  return (
    <Pressable
      role="button"
      aria-selected={isCurrent}
      onPress={onPress}
      className={`min-h-12 grow basis-[47%] items-center justify-center rounded-control border px-2 py-2 active:opacity-70 ${colors}`}
    >
      <Text
        className={`text-center text-[13px] leading-[18px] font-medium ${isCurrent ? "text-white" : "text-foreground"}`}
      >
        {label}
      </Text>
    </Pressable>
  );
});

import { Pressable, Text } from "react-native";
import { localNumber } from "@/i18n/localNumber";
import { memoControl } from "@/ui/memoControl";

interface DeltaChipProps {
  delta: number;
  unit: string;
  onPress: (delta: number) => void;
  disabled?: boolean;
}

export const DeltaChip = memoControl(function DeltaChip({
  delta,
  unit,
  onPress,
  disabled = false,
}: DeltaChipProps) {
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={() => onPress(delta)}
      hitSlop={{ top: 6, bottom: 8 }}
      className={`min-w-11 items-center rounded-control border border-tint/30 bg-tint/10 px-2 py-2 ${disabled ? "opacity-40" : "active:opacity-70"}`}
    >
      <Text className="text-xs font-semibold text-tint">
        {`${delta > 0 ? "+" : ""}${localNumber(delta)}${unit}`}
      </Text>
    </Pressable>
  );
});

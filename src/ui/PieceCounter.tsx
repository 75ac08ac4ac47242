import { Text, View } from "react-native";
import { StepperButton } from "./StepperButton";

export interface PieceCounterProps {
  value: number;
  onChange: (value: number) => void;
  disabled?: boolean;
  min?: number;
  className?: string;
}

export function PieceCounter({
  value,
  onChange,
  disabled = false,
  min = 1,
  className = "",
}: PieceCounterProps) {
  return (
    <View className={`flex-row items-center gap-3 ${className}`}>
      <StepperButton
        direction="dec"
        size={28}
        disabled={disabled}
        onPress={() => onChange(Math.max(min, value - 1))}
      />
      <View aria-live="polite">
        <Text className="min-w-5 text-center text-[15px] leading-5 font-semibold text-foreground">
          {value}
        </Text>
      </View>
      <StepperButton
        direction="inc"
        size={28}
        disabled={disabled}
        onPress={() => onChange(value + 1)}
      />
    </View>
  );
}

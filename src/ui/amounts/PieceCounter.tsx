import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { memoControl } from "@/ui/memoControl";
import { adjustable } from "./adjustable";
import { StepperButton } from "./StepperButton";

interface PieceCounterProps {
  value: number;
  onChange: (value: number) => void;
  disabled?: boolean;
  min?: number;
  className?: string;
}

export const PieceCounter = memoControl(function PieceCounter({
  value,
  onChange,
  disabled = false,
  min = 1,
  className = "",
}: PieceCounterProps) {
  const { t } = useTranslation();
  const step = (direction: 1 | -1) => {
    if (!disabled) onChange(Math.max(min, value + direction));
  };
  return (
    <View className={`flex-row items-center gap-3 ${className}`}>
      <StepperButton direction="dec" size={28} disabled={disabled} onPress={() => step(-1)} />
      <View
        {...adjustable(step)}
        accessibilityLiveRegion="polite"
        aria-label={t("addEntry.pieces")}
        aria-disabled={disabled}
        aria-valuenow={value}
        aria-valuetext={String(value)}
      >
        <Text className="min-w-5 text-center text-[15px] leading-5 font-semibold text-foreground">
          {value}
        </Text>
      </View>
      <StepperButton direction="inc" size={28} disabled={disabled} onPress={() => step(1)} />
    </View>
  );
});

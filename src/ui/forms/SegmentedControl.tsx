import type { ParseKeys } from "i18next";
import { useTranslation } from "react-i18next";
import { Pressable, Text, View } from "react-native";
import { fitWords } from "@/ui/fitWords";
import { AnimatedView } from "@/ui/theme/animated";
import { usePressScale } from "@/ui/theme/motion";
import { useShadows } from "@/ui/theme/theme";

interface SegmentedControlProps<Value> {
  options: readonly { value: Value; labelKey: ParseKeys }[];
  value: Value;
  onChange: (value: Value) => void;
  disabled?: boolean;
}

/**
 *     const MODES = [
 *       { value: "repeat", labelKey: "notifications.modeRepeat" },
 *       { value: "hourly", labelKey: "notifications.modeHourly" },
 *     ] as const;
 *     <SegmentedControl options={MODES} value={mode} onChange={setMode} />
 */
export function SegmentedControl<Value>({
  options,
  value,
  onChange,
  disabled = false,
}: SegmentedControlProps<Value>) {
  const { t } = useTranslation();
  return (
    <View role="radiogroup" className="flex-row rounded-[10px] bg-seg-bg p-[3px]">
      {options.map((option) => (
        <Segment
          key={option.labelKey}
          label={t(option.labelKey)}
          isSelected={option.value === value}
          isDisabled={disabled}
          onPress={() => onChange(option.value)}
        />
      ))}
    </View>
  );
}

interface SegmentProps {
  label: string;
  isSelected: boolean;
  isDisabled: boolean;
  onPress: () => void;
}

function Segment({ label, isSelected, isDisabled, onPress }: SegmentProps) {
  const shadows = useShadows();
  const { style, ...pressHandlers } = usePressScale(0.96);
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      disabled={isDisabled}
      onPress={onPress}
      {...pressHandlers}
      hitSlop={TOUCH_SLOP}
      className={`flex-1 ${isDisabled ? "opacity-50" : ""}`}
    >
      <AnimatedView
        className={`grow justify-center rounded-[7px] px-0.5 py-2 ${isSelected ? "bg-seg-active" : ""}`}
        style={[isSelected && shadows.card, style]}
      >
        <Text
          {...fitWords(label)}
          className={`text-center text-sm font-medium ${isSelected ? "text-seg-active-text" : "text-muted"}`}
        >
          {label}
        </Text>
      </AnimatedView>
    </Pressable>
  );
}

/** Makes up for what the segment's height lacks to a thumb's. */
const TOUCH_SLOP = { top: 6, bottom: 6 };

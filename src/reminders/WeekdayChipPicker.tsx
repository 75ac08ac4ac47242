import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { toLocale } from "@/values/dates";
import { EQUAL_SHARE, PresetChip } from "./PresetChip";
import { weekdayName } from "./reminderSubtitle";

interface WeekdayChipPickerProps {
  /** 1 for Monday to 7 for Sunday, in any order. */
  value: readonly number[];
  onChange: (weekdays: number[]) => void;
}

export function WeekdayChipPicker({ value, onChange }: WeekdayChipPickerProps) {
  const { i18n } = useTranslation();
  const locale = toLocale(i18n.language);
  return (
    <View className="flex-row gap-1.5">
      {[1, 2, 3, 4, 5, 6, 7].map((day) => {
        const selected = value.includes(day);
        return (
          <PresetChip
            key={day}
            label={weekdayName(day, locale, "narrow")}
            accessibilityLabel={weekdayName(day, locale, "long")}
            selected={selected}
            onPress={() =>
              onChange(selected ? value.filter((other) => other !== day) : [...value, day])
            }
            wrapperStyle={EQUAL_SHARE}
            paddingClassName="py-2"
          />
        );
      })}
    </View>
  );
}

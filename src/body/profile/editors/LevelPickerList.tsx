import type { ParseKeys } from "i18next";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { ChoiceCard } from "@/ui/forms/ChoiceCard";

interface LevelPickerListProps<Level> {
  levels: readonly Level[];
  isActive: (level: Level) => boolean;
  onSelect: (level: Level) => void;
  /** Follows the last level. */
  children?: ReactNode;
}

export function LevelPickerList<
  Level extends { value: string; labelKey: ParseKeys; descKey: ParseKeys },
>({ levels, isActive, onSelect, children }: LevelPickerListProps<Level>) {
  const { t } = useTranslation();
  return (
    <View role="radiogroup" className="gap-2">
      {levels.map((level) => (
        <ChoiceCard
          key={level.value}
          label={t(level.labelKey)}
          description={t(level.descKey)}
          selected={isActive(level)}
          onPress={() => onSelect(level)}
        />
      ))}
      {children}
    </View>
  );
}

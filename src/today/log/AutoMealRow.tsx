import { useTranslation } from "react-i18next";
import { SwipeableEntryRow } from "@/food/rows/SwipeableEntryRow";
import type { ShownEntry } from "@/today/figures/useShownDay";

interface AutoMealRowProps {
  entry: ShownEntry;
  onPress: () => void;
}

/** The day's share for what nobody logs. Only the profile changes it. */
export function AutoMealRow({ entry, onPress }: AutoMealRowProps) {
  const { t } = useTranslation();
  return (
    <SwipeableEntryRow
      id={entry.id}
      name={t("autoMeal.entryName")}
      subtitle={t("autoMeal.rowSubtitle")}
      kcal={entry.kcal}
      locked
      onPress={onPress}
    />
  );
}

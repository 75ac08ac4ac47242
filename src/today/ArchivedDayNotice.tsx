import { useTranslation } from "react-i18next";
import { Text } from "react-native";

interface ArchivedDayNoticeProps {
  /** How many entries the day had. Without it the notice speaks of a single entry. */
  entryCount?: number;
}

/** Says why the food of an old day can't be changed any more. */
export function ArchivedDayNotice({ entryCount }: ArchivedDayNoticeProps) {
  const { t } = useTranslation();
  return (
    <Text className="text-sm text-muted">
      {entryCount === undefined
        ? t("today.archivedEntry")
        : t("today.archivedDay", { count: entryCount })}
    </Text>
  );
}

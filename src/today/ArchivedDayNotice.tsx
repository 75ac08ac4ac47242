import { useTranslation } from "react-i18next";
import { MutedText } from "@/ui/MutedText";

interface ArchivedDayNoticeProps {
  /** How many entries the day had. Without it the notice speaks of a single entry. */
  entryCount?: number;
}

/** Says why the food of an old day can't be changed any more. */
export function ArchivedDayNotice({ entryCount }: ArchivedDayNoticeProps) {
  const { t } = useTranslation();
  return (
    <MutedText>
      {entryCount === undefined
        ? t("today.archivedEntry")
        : t("today.archivedDay", { count: entryCount })}
    </MutedText>
  );
}

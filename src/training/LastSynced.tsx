/*
 * Shows a centred line with the time of the last calendar sync, formatted for the app's language.
 */
import { useTranslation } from "react-i18next";
import { Text } from "react-native";
import { useIntervalsConnection } from "@/training/intervals/useIntervalsConnection";
import { useIntervalsStore } from "@/training/intervals/useIntervalsStore";
import { fmtShortDateTime, toLocale } from "@/values/dates";

/** When the calendar was last brought over, while there is a connection to intervals.icu. */
export function LastSynced() {
  const { t, i18n } = useTranslation();
  const { connected } = useIntervalsConnection();
  const time = useIntervalsStore((state) => state.lastEventsSyncAt);
  // The connection is tested as well as the time, so a time still in the store shows nothing once
  // the connection is gone.
  if (!connected || !time) return null;
  const when = fmtShortDateTime(time, toLocale(i18n.language));
  return (
    <Text className="pb-2 text-center text-xs text-muted">{t("events.lastSynced", { when })}</Text>
  );
}

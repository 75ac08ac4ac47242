import { useState } from "react";
import { useTranslation } from "react-i18next";
import { keepDoneSessions } from "@/db/calendar/reconcileIntervalsSessions";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import type { Profile } from "@/records/profile";
import { verifyCredentials } from "@/training/intervals/api/verifyCredentials";
import { normalizeIntervalsError } from "@/training/intervals/normalizeIntervalsError";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { confirm } from "@/ui/overlays/confirm";
import { todayISO } from "@/values/dates";

interface IntervalsIcuSettingsOptions {
  profile: Profile;
  update: (patch: Partial<Profile>) => Promise<void>;
  showAlert: (message: string, title?: string) => void;
}

export type IntervalsIcuSettings = ReturnType<typeof useIntervalsIcuSettings>;

/** The form that connects intervals.icu. Its fields follow the profile. */
export function useIntervalsIcuSettings({
  profile,
  update,
  showAlert,
}: IntervalsIcuSettingsOptions) {
  const { t } = useTranslation();
  const db = useDatabase();
  const storedKey = profile.intervals_icu_api_key ?? "";
  const storedId = profile.intervals_icu_athlete_id ?? "";
  const [stored, setStored] = useState({ key: storedKey, id: storedId });
  const [intervalsApiKey, setIntervalsApiKey] = useState(storedKey);
  const [intervalsAthleteId, setIntervalsAthleteId] = useState(storedId);
  if (stored.key !== storedKey || stored.id !== storedId) {
    setStored({ key: storedKey, id: storedId });
    setIntervalsApiKey(storedKey);
    setIntervalsAthleteId(storedId);
  }

  const connect = async () => {
    const key = intervalsApiKey.trim();
    const athleteId = intervalsAthleteId.trim();
    if (!key || !athleteId) {
      showAlert(t("settings.intervalsIcuMissingFields"));
      return;
    }
    try {
      await verifyCredentials(key, athleteId);
      await useProfileStore.getState().update(db, async (tx) => {
        // The calendar of another account lacks their workouts.
        await keepDoneSessions(tx, todayISO());
        return { intervals_icu_api_key: key, intervals_icu_athlete_id: athleteId };
      });
      showAlert(t("settings.intervalsIcuConnectedTitle"));
    } catch (error) {
      const message =
        normalizeIntervalsError(error) ?? t("settings.intervalsIcuConnectErrorMessage");
      showAlert(message, t("settings.intervalsIcuConnectErrorTitle"));
    }
  };
  const { save: handleSaveIntervals, isSaving: intervalsSaving } = useSaveGuard(async () => {
    await connect();
    return false;
  });

  const handleDisconnectIntervals = async () => {
    const isSure = await confirm({
      title: t("settings.intervalsIcuDisconnectTitle"),
      message: t("settings.intervalsIcuDisconnectMessage"),
      confirmLabel: t("settings.intervalsIcuDisconnect"),
    });
    if (!isSure) return;
    try {
      await update({ intervals_icu_api_key: null, intervals_icu_athlete_id: null });
      showAlert(t("settings.intervalsIcuDisconnectedTitle"));
    } catch {
      showAlert(t("settings.intervalsIcuDisconnectErrorMessage"));
    }
  };

  return {
    intervalsApiKey,
    setIntervalsApiKey,
    intervalsAthleteId,
    setIntervalsAthleteId,
    intervalsSaving,
    intervalsConnected: storedKey !== "" && storedId !== "",
    handleSaveIntervals,
    handleDisconnectIntervals,
  };
}

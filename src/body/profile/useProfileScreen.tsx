import { router, useNavigation } from "expo-router";
import History from "lucide-react-native/icons/history";
import RefreshCw from "lucide-react-native/icons/refresh-cw";
import { useTranslation } from "react-i18next";
import { saveImportedWeight } from "@/body/weight/saveImportedWeight";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { getLatestWeight } from "@/training/intervals/api/getLatestWeight";
import { useIntervalsSyncRunner } from "@/training/intervals/useIntervalsSyncRunner";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { HeaderMenu } from "@/ui/header/HeaderMenu";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { useColors } from "@/ui/theme/theme";
import { ProfileHelpButton } from "./ProfileHelpButton";

/** The header of the profile, and what the import of the weight that it offers has to say. */
export function useProfileScreen() {
  const { t } = useTranslation();
  const { sub } = useColors();
  const { connected, syncWeight, alert, clearAlert } = useWeightSync();

  const deficitHistory = {
    label: t("deficitHistory.title"),
    icon: <History size={18} color={sub} />,
    onPress: () => router.push("/deficit-history"),
  };
  const weightSync = {
    label: t("profile.syncWeight"),
    icon: <RefreshCw size={18} color={sub} />,
    onPress: syncWeight,
  };
  useHeaderMenu(useNavigation(), () => ({
    header: () => (
      <ScreenHeader
        title={t("profile.title")}
        left={<HeaderBackButton />}
        right={
          <HeaderActionsRow>
            <ProfileHelpButton />
            <HeaderMenu screenItems={[deficitHistory]} extraItems={connected ? [weightSync] : []} />
          </HeaderActionsRow>
        }
      />
    ),
  }));
  return { alert, clearAlert };
}

function useWeightSync() {
  const { t } = useTranslation();
  const db = useDatabase();
  const { connected, run, alert, clearAlert } = useIntervalsSyncRunner();

  const syncWeight = () =>
    run({
      perform: async (apiKey, athleteId) => {
        const weightKg = await getLatestWeight(apiKey, athleteId);
        if (weightKg) await saveImportedWeight(db, weightKg);
        return weightKg;
      },
      formatResult: (weight) => ({
        message: weight ? t("profile.syncWeightSuccess", { weight }) : t("profile.syncWeightNoNew"),
      }),
      errorTitle: t("profile.syncWeightError"),
      errorFallbackMessage: t("intervalsSync.errorFallback"),
    });
  return { connected, syncWeight, alert, clearAlert };
}

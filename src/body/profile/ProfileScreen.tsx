import { type ReactNode, useEffect, useState } from "react";
import { TRAINING_LOAD_LEVELS } from "@/diet/profile/profileLevels";
import { useProfile } from "@/diet/profile/useProfile";
import { calcDailyTargets } from "@/diet/targets/calcDailyTargets";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { TabbedBody } from "@/ui/screen/TabbedBody";
import { useLastGiven } from "@/ui/useLastGiven";
import { type EditProfileConfig, EditProfileModal } from "./EditProfileModal";
import { MetricInfoModal, type MetricKey } from "./MetricInfoModal";
import { ProfileHelpSheet } from "./ProfileHelpSheet";
import { ProfileMacrosSection } from "./ProfileMacrosSection";
import { ProfileMetricsSection } from "./ProfileMetricsSection";
import { ProfilePersonalSection } from "./ProfilePersonalSection";
import { type ProfileTab, useProfileHelpStore } from "./useProfileHelpStore";
import { useProfileScreen } from "./useProfileScreen";
import { useProfileStatus } from "./useProfileStatus";

/** The user's body and diet, and the targets that follow from them. */
export function ProfileScreen() {
  const { isLoaded, hasFailed, retry } = useProfileStatus();
  const { alert, clearAlert } = useProfileScreen();
  return (
    <>
      {isLoaded ? (
        <LoadedProfile />
      ) : (
        <ScreenBody>{hasFailed && <LoadError onRetry={retry} />}</ScreenBody>
      )}
      <AppAlert {...alert} onClose={clearAlert} />
      <ProfileHelpSheet />
    </>
  );
}

const TABS = [
  { value: "personal", labelKey: "profile.personal" },
  { value: "metrics", labelKey: "profile.estimatedMetrics" },
  { value: "macros", labelKey: "profile.macroSplit" },
] as const;

function LoadedProfile() {
  const { profile, update } = useProfile();
  const [tab, setTab] = useState<ProfileTab>("personal");
  const [editConfig, setEditConfig] = useState<EditProfileConfig | null>(null);
  const [metric, setMetric] = useState<MetricKey | null>(null);
  // The load that the user had before a multiplier of their own.
  const resetPreset = useLastGiven(presetOf(profile.training_background)) ?? "moderate";
  const targets = calcDailyTargets(profile);

  useEffect(() => useProfileHelpStore.getState().setSection(tab), [tab]);

  const section = { profile, targets, onEdit: setEditConfig, onInfo: setMetric };
  const sections: Record<ProfileTab, ReactNode> = {
    personal: <ProfilePersonalSection {...section} />,
    metrics: <ProfileMetricsSection {...section} />,
    macros: <ProfileMacrosSection {...section} resetPreset={resetPreset} />,
  };
  return (
    <>
      <TabbedBody tabs={TABS} tab={tab} onChangeTab={setTab}>
        {sections[tab]}
      </TabbedBody>
      <EditProfileModal
        config={editConfig}
        profile={profile}
        onSave={update}
        onClose={() => setEditConfig(null)}
      />
      <MetricInfoModal metric={metric} profile={profile} onClose={() => setMetric(null)} />
    </>
  );
}

function presetOf(trainingBackground: string | null) {
  return TRAINING_LOAD_LEVELS.find(({ value }) => value === trainingBackground)?.value ?? null;
}

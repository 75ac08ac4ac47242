import { type EditProfileConfig, EditProfileModal } from "@/body/profile/EditProfileModal";
import type { Profile } from "@/records/profile";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { SettingsHelpSheet } from "./SettingsHelpSheet";

interface SettingsSheetsProps {
  profile: Profile;
  update: (patch: Partial<Profile>) => Promise<void>;
  editConfig: EditProfileConfig | null;
  setEditConfig: (config: EditProfileConfig | null) => void;
  integrationsAlert: { title?: string; message: string } | null;
  clearIntegrationsAlert: () => void;
}

/** What the settings open over the screen, whatever tab is in view. */
export function SettingsSheets({
  profile,
  update,
  editConfig,
  setEditConfig,
  integrationsAlert,
  clearIntegrationsAlert,
}: SettingsSheetsProps) {
  return (
    <>
      <EditProfileModal
        config={editConfig}
        profile={profile}
        onSave={update}
        onClose={() => setEditConfig(null)}
      />
      <AppAlert
        visible={integrationsAlert !== null}
        title={integrationsAlert?.title}
        message={integrationsAlert?.message ?? ""}
        onClose={clearIntegrationsAlert}
      />
      <SettingsHelpSheet />
    </>
  );
}

import { type EditProfileConfig, EditProfileModal } from "@/body/profile/EditProfileModal";
import type { Profile } from "@/records/profile";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { BackupSheets } from "./data/BackupSheets";
import { ResetSheet } from "./data/ResetSheet";
import { useResetSheetStore } from "./data/useResetSheetStore";
import type { SettingsBackup } from "./data/useSettingsBackup";
import { SettingsHelpSheet } from "./SettingsHelpSheet";

interface SettingsSheetsProps {
  backup: SettingsBackup;
  profile: Profile;
  update: (patch: Partial<Profile>) => Promise<void>;
  editConfig: EditProfileConfig | null;
  setEditConfig: (config: EditProfileConfig | null) => void;
  integrationsAlert: { title?: string; message: string } | null;
  clearIntegrationsAlert: () => void;
}

/** What the settings open over the screen, whatever tab is in view. */
export function SettingsSheets({
  backup,
  profile,
  update,
  editConfig,
  setEditConfig,
  integrationsAlert,
  clearIntegrationsAlert,
}: SettingsSheetsProps) {
  const { visible: isResetSheetVisible, close: closeResetSheet } = useResetSheetStore();
  return (
    <>
      <BackupSheets backup={backup} />
      <EditProfileModal
        config={editConfig}
        profile={profile}
        onSave={update}
        onClose={() => setEditConfig(null)}
      />
      <AppAlert {...integrationsAlert} onClose={clearIntegrationsAlert} />
      <ResetSheet visible={isResetSheetVisible} onClose={closeResetSheet} />
      <SettingsHelpSheet />
    </>
  );
}

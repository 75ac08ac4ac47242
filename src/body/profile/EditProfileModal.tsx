import type { Profile } from "@/records/profile";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { useHeld } from "@/ui/useHeld";
import { LanguageEditor } from "./editors/LanguageEditor";

/** Which field of the profile is edited, and how. */
export interface EditProfileConfig {
  key: keyof Profile;
  type: "language";
  /** The sheet's title. */
  label: string;
}

interface EditProfileModalProps {
  /** Null closes the sheet. */
  config: EditProfileConfig | null;
  profile: Profile;
  onSave: (patch: Partial<Profile>) => Promise<void>;
  onClose: () => void;
}

/**
 * Edits one field of the profile:
 *
 *     const [config, setConfig] = useState<EditProfileConfig | null>(null);
 *     <EditProfileModal
 *       config={config}
 *       profile={profile}
 *       onSave={update}
 *       onClose={() => setConfig(null)}
 *     />
 */
export function EditProfileModal({ config, ...editorProps }: EditProfileModalProps) {
  const shownConfig = useHeld(config, config === null);
  return (
    <BottomSheet visible={config !== null} title={shownConfig?.label} onClose={editorProps.onClose}>
      {shownConfig?.type === "language" && <LanguageEditor {...editorProps} />}
    </BottomSheet>
  );
}

import type { Profile } from "@/records/profile";

export interface ModeSheetProps {
  visible: boolean;
  profile: Profile;
  /** Saves the changes, and rejects when that fails. */
  onUpdate: (patch: Partial<Profile>) => Promise<void>;
  onClose: () => void;
}

import { HelpButton } from "@/ui/help/HelpButton";
import { useProfileHelpStore } from "./useProfileHelpStore";

export function ProfileHelpButton() {
  return <HelpButton onPress={useProfileHelpStore.getState().open} />;
}

import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderMenu } from "@/ui/header/HeaderMenu";
import { HelpButton } from "@/ui/help/HelpButton";
import { useSettingsHelpStore } from "./useSettingsHelpStore";

/** What stands at the right of the settings' header. */
export function SettingsHeaderActions() {
  return (
    <HeaderActionsRow>
      <SettingsHelpButton />
      <HeaderMenu showProfile hideSettings />
    </HeaderActionsRow>
  );
}

function SettingsHelpButton() {
  return <HelpButton onPress={useSettingsHelpStore.getState().open} />;
}

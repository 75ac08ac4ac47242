import Trash2 from "lucide-react-native/icons/trash-2";
import { useTranslation } from "react-i18next";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderMenu } from "@/ui/header/HeaderMenu";
import { HelpButton } from "@/ui/help/HelpButton";
import { useColors } from "@/ui/theme/theme";
import { useResetSheetStore } from "./data/useResetSheetStore";
import { useSettingsHelpStore } from "./useSettingsHelpStore";

/** What stands at the right of the settings' header. */
export function SettingsHeaderActions() {
  const { t } = useTranslation();
  const { dangerStrong } = useColors();
  const reset = {
    label: t("settings.reset"),
    icon: <Trash2 size={18} color={dangerStrong} />,
    destructive: true,
    onPress: useResetSheetStore.getState().open,
  };
  return (
    <HeaderActionsRow>
      <SettingsHelpButton />
      <HeaderMenu showProfile hideSettings trailingItems={[reset]} />
    </HeaderActionsRow>
  );
}

function SettingsHelpButton() {
  return <HelpButton onPress={useSettingsHelpStore.getState().open} />;
}

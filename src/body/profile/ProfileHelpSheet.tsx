import { HelpSheet } from "@/ui/help/HelpSheet";
import { type ProfileTab, useProfileHelpStore } from "./useProfileHelpStore";

const TOPICS: Record<ProfileTab, readonly string[]> = {
  personal: ["body", "dailyLifestyle", "trainingLoad", "deficit", "buffer", "raceThresholds"],
  metrics: ["rmr", "tdee", "target"],
  macros: ["protein", "fat", "carbs", "fiber", "proteinMultiplier"],
};

/** Explains the fields of the tab in view. */
export function ProfileHelpSheet() {
  const { visible, section, close } = useProfileHelpStore();
  return (
    <HelpSheet
      visible={visible}
      onClose={close}
      titleKey="profile.helpSheetTitle"
      i18nNamespacePrefix="profile"
      fieldKeys={TOPICS[section]}
    />
  );
}

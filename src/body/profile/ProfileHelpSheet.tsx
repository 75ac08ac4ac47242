import { useEffect } from "react";
import { useTranslation } from "react-i18next";
import { Button } from "@/ui/Button";
import { HelpTexts } from "@/ui/help/HelpTexts";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { type ProfileTab, useProfileHelpStore } from "./useProfileHelpStore";

const TOPICS: Record<ProfileTab, readonly string[]> = {
  personal: ["body", "dailyLifestyle", "trainingLoad", "deficit", "buffer", "raceThresholds"],
  metrics: ["rmr", "tdee", "target"],
  macros: ["protein", "fat", "carbs", "fiber", "proteinMultiplier"],
};

/** Explains the fields of the tab in view. */
export function ProfileHelpSheet() {
  const { t } = useTranslation();
  const { visible, section, close } = useProfileHelpStore();
  // Left open, it would open by itself at the next visit.
  useEffect(() => close, [close]);
  return (
    <BottomSheet
      visible={visible}
      title={t("profile.helpSheetTitle")}
      onClose={close}
      footer={<Button size="md" label={t("common.gotIt")} onPress={close} />}
    >
      <HelpTexts i18nNamespacePrefix="profile" fieldKeys={TOPICS[section]} />
    </BottomSheet>
  );
}

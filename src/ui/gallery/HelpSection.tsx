import { useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { FieldHelpSheet } from "@/ui/help/FieldHelpSheet";
import { HelpButton } from "@/ui/help/HelpButton";
import { HintSheet } from "@/ui/help/HintSheet";
import { useHintsStore } from "@/ui/help/hints";
import { Button } from "../Button";
import { TextLink } from "../TextLink";

export function HelpSection() {
  const { t } = useTranslation();
  const [hasHint, setHasHint] = useState(false);
  return (
    <View className="flex-row flex-wrap items-center gap-3">
      <HelpButton sheetKey="aiEstimate" />
      <HelpButton sheetKey="aiEstimate" size={13} compact />
      <Button
        size="md"
        variant="secondary"
        label={hasHint ? "Leave the hint" : "Come to the hint"}
        onPress={() => setHasHint(!hasHint)}
      />
      <Button
        size="md"
        variant="secondary"
        label="Reset hints"
        onPress={() => useHintsStore.getState().reset()}
      />
      <TextLink url="https://example.com">{t("settings.about")}</TextLink>
      <TextLink url="https://example.com" tone="tint" textClassName="text-xs">
        {t("about.feedback")}
      </TextLink>
      {hasHint && (
        <HintSheet
          hintId="plansTab"
          title="Plans and races"
          body="Plan your season here: races, training plans, and what to eat for them."
        />
      )}
      <FieldHelpSheet
        sheetKey="aiEstimate"
        titleKey="aiEstimate.helpSheetTitle"
        i18nNamespacePrefix="aiEstimate"
        fieldKeys={["whatIsThis", "privacy", "providerPicker", "library", "photo", "accuracy"]}
      />
    </View>
  );
}

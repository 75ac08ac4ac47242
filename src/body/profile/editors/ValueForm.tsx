import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { Button } from "@/ui/Button";
import { FormActionBar } from "@/ui/forms/FormActionBar";

export interface ValueFormProps {
  children: ReactNode;
  /** Without it there is nothing to save. */
  text: string;
  isSaving: boolean;
  onSave: () => void;
  onBack: () => void;
  backAccessibilityLabel: string;
  /** Goes back to the value that the app finds by itself. */
  reset?: { label: string; onPress: () => void } | null | false;
}

/** A value that is being entered, with what can be done with it. */
export function ValueForm({
  children,
  text,
  isSaving,
  onSave,
  onBack,
  backAccessibilityLabel,
  reset,
}: ValueFormProps) {
  const { t } = useTranslation();
  return (
    <View className="gap-5">
      {children}
      <View className="gap-3">
        {reset && (
          <Button
            size="md"
            variant="secondary"
            label={reset.label}
            disabled={isSaving}
            onPress={reset.onPress}
          />
        )}
        <FormActionBar
          mainLabel={t("common.save")}
          mainLoading={isSaving}
          mainDisabled={text.trim() === ""}
          onMain={onSave}
          onBack={onBack}
          backAccessibilityLabel={backAccessibilityLabel}
        />
      </View>
    </View>
  );
}

import type { ComponentProps } from "react";
import { useTranslation } from "react-i18next";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { FormActionBar } from "./FormActionBar";

interface FormSheetProps extends Omit<ComponentProps<typeof BottomSheet>, "footer" | "saving"> {
  /** "Save" without it. */
  saveLabel?: string;
  /** Whether what was entered is complete. */
  canSave?: boolean;
  /** These two come from `useSaveGuard`. */
  onSave: () => void;
  isSaving: boolean;
}

/** A sheet for entering and saving something. `startingAfresh` empties it for the next opening. */
export function FormSheet({
  saveLabel,
  canSave = true,
  onSave,
  isSaving,
  ...sheet
}: FormSheetProps) {
  const { t } = useTranslation();
  return (
    <BottomSheet
      {...sheet}
      saving={isSaving}
      footer={
        <FormActionBar
          mainLabel={saveLabel ?? t("common.save")}
          mainLoading={isSaving}
          mainDisabled={!canSave}
          onMain={onSave}
          onBack={sheet.onClose}
          backAccessibilityLabel={t("common.cancel")}
        />
      }
    />
  );
}

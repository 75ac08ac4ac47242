import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { FormActionBar } from "@/ui/forms/FormActionBar";

interface AiNoProviderBarProps {
  /** Lets a sheet around it close first. */
  beforeNavigate?: () => void;
  onCancel: () => void;
}

/** Stands in the place of a form's buttons while the user has no AI provider. */
export function AiNoProviderBar({ beforeNavigate, onCancel }: AiNoProviderBarProps) {
  const { t } = useTranslation();
  return (
    <FormActionBar
      mainLabel={t("aiEstimate.noKeyButton")}
      onMain={() => {
        beforeNavigate?.();
        router.push("/ai-providers");
      }}
      onBack={onCancel}
      backAccessibilityLabel={t("common.cancel")}
    />
  );
}

import { useTranslation } from "react-i18next";
import { SwitchRow } from "@/ui/forms/SwitchRow";

interface AiLibraryToggleProps {
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
  /** Without them it is about the food library. */
  label?: string;
  hint?: string;
}

/** Whether an AI request takes something of the user's along. */
export function AiLibraryToggle({ value, onChange, disabled, label, hint }: AiLibraryToggleProps) {
  const { t } = useTranslation();
  return (
    <SwitchRow
      title={label ?? t("aiEstimate.useLibrary")}
      subtitle={hint ?? t("aiEstimate.useLibraryHint")}
      value={value}
      onValueChange={onChange}
      disabled={disabled}
      className="py-1"
    />
  );
}

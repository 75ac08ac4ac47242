import { useTranslation } from "react-i18next";
import { NumberStepper, type NumberStepperProps } from "@/ui/amounts/NumberStepper";
import { readNumber } from "@/values/numbers";
import type { LevelEditorProps } from "./editor.types";
import { ValueForm } from "./ValueForm";

interface CustomLevelFormProps
  extends Pick<LevelEditorProps, "text" | "setText" | "setIsCustom" | "isSaving"> {
  label: string;
  stepper: Omit<NumberStepperProps, "label" | "value" | "onChange" | "disabled">;
  onSave: (amount: number) => void;
}

/** Enters an amount that no level has. The way back leads to the levels. */
export function CustomLevelForm({
  label,
  stepper,
  text,
  setText,
  setIsCustom,
  isSaving,
  onSave,
}: CustomLevelFormProps) {
  const { t } = useTranslation();
  const save = () => {
    const amount = readNumber(text);
    if (amount !== null) onSave(amount);
  };
  return (
    <ValueForm
      text={text}
      isSaving={isSaving}
      onSave={save}
      onBack={() => setIsCustom(false)}
      backAccessibilityLabel={t("common.back")}
    >
      <NumberStepper
        label={label}
        value={text}
        onChange={setText}
        disabled={isSaving}
        {...stepper}
      />
    </ValueForm>
  );
}

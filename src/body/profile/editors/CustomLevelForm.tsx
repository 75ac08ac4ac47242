import { useTranslation } from "react-i18next";
import { readNumber } from "@/values/numbers";
import type { LevelEditorProps } from "./editor.types";
import { StepperForm, type StepperFormProps } from "./StepperForm";

interface CustomLevelFormProps
  extends Pick<StepperFormProps, "label" | "stepper">,
    Pick<LevelEditorProps, "text" | "setText" | "setIsCustom" | "isSaving"> {
  onSave: (amount: number) => void;
}

/** Enters an amount that no level has. The way back leads to the levels. */
export function CustomLevelForm({ setIsCustom, onSave, ...form }: CustomLevelFormProps) {
  const { t } = useTranslation();
  const save = () => {
    const amount = readNumber(form.text);
    if (amount !== null) onSave(amount);
  };
  return (
    <StepperForm
      {...form}
      onSave={save}
      onBack={() => setIsCustom(false)}
      backAccessibilityLabel={t("common.back")}
    />
  );
}

import { useTranslation } from "react-i18next";
import { TextField } from "@/ui/forms/TextField";
import { useDelayedFocus } from "@/ui/forms/useDelayedFocus";
import { readAmount, roundWhole } from "@/values/numbers";
import type { NumberConfig, NumberText, ValueEditorProps } from "./editor.types";
import { StepperForm, type StepperFormProps } from "./StepperForm";
import { ValueForm } from "./ValueForm";

/** Fields without a stepper are typed. */
const STEPPERS: Partial<Record<NumberConfig["key"], StepperFormProps["stepper"]>> = {
  height_cm: { step: 1, min: 50, max: 250, deltas: [-5, -1, 1, 5] },
  age: { step: 1, min: 10, max: 120, deltas: [-5, -1, 1, 5] },
  rmr_override: { step: 1, min: 800, max: 5000, deltas: [-50, -25, 25, 50] },
};

export function NumberEditor({
  config: { key, label, decimals },
  profile,
  text,
  setText,
  onSave,
  onClose,
  isSaving,
}: ValueEditorProps<NumberConfig>) {
  const { t } = useTranslation();
  const save = () => {
    const value = decimals === 0 ? roundWhole(readAmount(text)) : readAmount(text);
    onSave(value > 0 ? { [key]: value } : null);
  };
  const form = {
    text,
    isSaving,
    onSave: save,
    onBack: onClose,
    backAccessibilityLabel: t("common.cancel"),
    reset: key === "rmr_override" &&
      profile.rmr_override !== null && {
        label: t("profile.useEstimated"),
        onPress: () => onSave({ rmr_override: null }),
      },
  };

  const stepper = STEPPERS[key];
  if (stepper) return <StepperForm {...form} label={label} setText={setText} stepper={stepper} />;
  return (
    <ValueForm {...form}>
      <TypedNumber label={label} text={text} setText={setText} />
    </ValueForm>
  );
}

function TypedNumber({ label, text, setText }: NumberText & { label: string }) {
  return (
    <TextField
      ref={useDelayedFocus(300)}
      aria-label={label}
      placeholder={label}
      keyboardType="decimal-pad"
      value={text}
      onChangeText={setText}
    />
  );
}

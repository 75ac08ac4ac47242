import { useTranslation } from "react-i18next";
import { NumberStepper, type NumberStepperProps } from "@/ui/amounts/NumberStepper";
import { TextField } from "@/ui/forms/TextField";
import { useDelayedFocus } from "@/ui/forms/useDelayedFocus";
import { readAmount, roundWhole, withDecimalPoint } from "@/values/numbers";
import type { NumberConfig, ValueEditorProps } from "./editor.types";
import { ValueForm } from "./ValueForm";

/** Fields without a stepper are typed. */
const STEPPERS: Partial<
  Record<NumberConfig["key"], Pick<NumberStepperProps, "min" | "max" | "deltas">>
> = {
  height_cm: { min: 50, max: 250, deltas: [-5, -1, 1, 5] },
  age: { min: 10, max: 120, deltas: [-5, -1, 1, 5] },
  rmr_override: { min: 800, max: 5000, deltas: [-50, -25, 25, 50] },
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
  const stepper = STEPPERS[key];
  const save = () => {
    const value = decimals === 0 ? roundWhole(readAmount(text)) : readAmount(text);
    onSave(value > 0 ? { [key]: value } : null);
  };

  return (
    <ValueForm
      text={text}
      isSaving={isSaving}
      onSave={save}
      onBack={onClose}
      backAccessibilityLabel={t("common.cancel")}
      reset={
        key === "rmr_override" &&
        profile.rmr_override !== null && {
          label: t("profile.useEstimated"),
          onPress: () => onSave({ rmr_override: null }),
        }
      }
    >
      {stepper ? (
        <NumberStepper
          label={label}
          value={text}
          onChange={setText}
          unit=""
          step={1}
          disabled={isSaving}
          {...stepper}
        />
      ) : (
        <TypedNumber label={label} text={text} setText={setText} />
      )}
    </ValueForm>
  );
}

function TypedNumber({
  label,
  text,
  setText,
}: {
  label: string;
  text: string;
  setText: (text: string) => void;
}) {
  return (
    <TextField
      ref={useDelayedFocus(300)}
      aria-label={label}
      placeholder={label}
      keyboardType="decimal-pad"
      value={text}
      onChangeText={(typed) => setText(withDecimalPoint(typed))}
    />
  );
}

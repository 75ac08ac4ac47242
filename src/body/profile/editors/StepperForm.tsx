import { NumberStepper, type NumberStepperProps } from "@/ui/amounts/NumberStepper";
import type { NumberText } from "./editor.types";
import { ValueForm, type ValueFormProps } from "./ValueForm";

export interface StepperFormProps extends Omit<ValueFormProps, "children">, NumberText {
  label: string;
  stepper: Pick<NumberStepperProps, "step" | "min" | "max" | "deltas" | "decimals">;
}

/** A value that is stepped, not typed. */
export function StepperForm({ label, stepper, setText, ...form }: StepperFormProps) {
  return (
    <ValueForm {...form}>
      <NumberStepper
        label={label}
        value={form.text}
        onChange={setText}
        // The sheet's title names it.
        unit=""
        disabled={form.isSaving}
        {...stepper}
      />
    </ValueForm>
  );
}

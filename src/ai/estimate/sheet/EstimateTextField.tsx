import type { ComponentProps } from "react";
import { FormField } from "@/ui/forms/FormField";
import { useDelayedFocus } from "@/ui/forms/useDelayedFocus";

interface EstimateTextFieldProps extends ComponentProps<typeof FormField> {
  /** For a sheet that opens with it: takes the focus once the sheet stands still. */
  opensSheet?: boolean;
}

const ARRIVAL_MS = 400;

/** Takes a description, or a code that must not be corrected. */
export function EstimateTextField({ opensSheet = false, ...props }: EstimateTextFieldProps) {
  return (
    <FormField
      ref={useDelayedFocus(opensSheet ? ARRIVAL_MS : null)}
      multiline
      autoCapitalize="none"
      autoCorrect={false}
      className="min-h-[120px]"
      {...props}
    />
  );
}

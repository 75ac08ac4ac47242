import { useTranslation } from "react-i18next";
import { TRAINING_LOAD_PROTEIN_DEFAULTS } from "@/diet/profile/profileLevels";
import { readAmount } from "@/values/numbers";
import type { MultiplierConfig, ValueEditorProps } from "./editor.types";
import { MULTIPLIER_STEPPER, outOfRangeNotice } from "./proteinMultiplier";
import { StepperForm } from "./StepperForm";

export function MultiplierEditor({
  config: { label, estimated, resetPreset },
  profile,
  onSave,
  onClose,
  ...editor
}: ValueEditorProps<MultiplierConfig>) {
  const { t } = useTranslation();
  const save = () => {
    const multiplier = readAmount(editor.text);
    if (multiplier <= 0) return onSave(null);
    const isChanged = multiplier !== estimated;
    onSave(
      isChanged ? { protein_multiplier: multiplier, protein_multiplier_is_custom: true } : null,
      outOfRangeNotice(multiplier, t),
    );
  };
  const reset = () =>
    onSave({
      training_background: resetPreset,
      protein_multiplier: TRAINING_LOAD_PROTEIN_DEFAULTS[resetPreset],
      protein_multiplier_is_custom: false,
    });

  return (
    <StepperForm
      {...editor}
      label={label}
      stepper={MULTIPLIER_STEPPER}
      onSave={save}
      onBack={onClose}
      backAccessibilityLabel={t("common.cancel")}
      reset={
        profile.protein_multiplier_is_custom && {
          label: t("profile.proteinMultiplierResetToDefault"),
          onPress: reset,
        }
      }
    />
  );
}

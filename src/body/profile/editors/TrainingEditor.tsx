import { useTranslation } from "react-i18next";
import { TRAINING_LOAD_LEVELS, TRAINING_LOAD_PROTEIN_DEFAULTS } from "@/diet/profile/profileLevels";
import { ChoiceCard } from "@/ui/forms/ChoiceCard";
import { CustomLevelForm } from "./CustomLevelForm";
import type { LevelEditorProps } from "./editor.types";
import { LevelPickerList } from "./LevelPickerList";
import { MULTIPLIER_STEPPER, outOfRangeNotice } from "./proteinMultiplier";

export function TrainingEditor({ isCustom, ...editor }: LevelEditorProps) {
  const { t } = useTranslation();
  const { profile, onSave, setIsCustom } = editor;
  const label = t("trainingLoad.custom.label");

  if (isCustom) {
    const save = (multiplier: number) => {
      if (multiplier <= 0) return;
      const patch = {
        training_background: "custom",
        protein_multiplier: multiplier,
        protein_multiplier_is_custom: true,
      };
      onSave(patch, outOfRangeNotice(multiplier, t));
    };
    return <CustomLevelForm {...editor} label={label} stepper={MULTIPLIER_STEPPER} onSave={save} />;
  }

  const isCustomActive = profile.training_background === "custom";
  const { protein_multiplier: value } = profile;
  return (
    <LevelPickerList
      levels={TRAINING_LOAD_LEVELS}
      isActive={(level) => profile.training_background === level.value}
      onSelect={(level) =>
        onSave({
          training_background: level.value,
          protein_multiplier: TRAINING_LOAD_PROTEIN_DEFAULTS[level.value],
          protein_multiplier_is_custom: false,
        })
      }
    >
      <ChoiceCard
        label={label}
        description={
          isCustomActive && value !== null
            ? t("trainingLoad.custom.currentValue", { value })
            : t("trainingLoad.custom.desc")
        }
        selected={isCustomActive}
        onPress={() => setIsCustom(true)}
      />
    </LevelPickerList>
  );
}

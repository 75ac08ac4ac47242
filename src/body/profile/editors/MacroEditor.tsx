import { useTranslation } from "react-i18next";
import { readNumber, roundWhole } from "@/values/numbers";
import type { MacroConfig, ValueEditorProps } from "./editor.types";
import { StepperForm } from "./StepperForm";

export function MacroEditor({
  config,
  profile,
  onSave,
  onClose,
  ...editor
}: ValueEditorProps<MacroConfig>) {
  const { t } = useTranslation();
  const { key, label } = config;
  const save = () => {
    const typed = readNumber(editor.text);
    if (typed === null || typed < 0) return onSave(null);
    const wantedG = roundWhole(typed);
    const savedG = Math.min(wantedG, capG(config));
    const notice = {
      title: t("profile.macroCappedTitle"),
      message: t("profile.macroCappedBody", { value: savedG }),
    };
    onSave({ [key]: savedG }, savedG < wantedG ? notice : undefined);
  };

  return (
    <StepperForm
      {...editor}
      label={label}
      stepper={{ step: 1, min: 0, max: 1000, deltas: [-10, -5, 5, 10] }}
      onSave={save}
      onBack={onClose}
      backAccessibilityLabel={t("common.cancel")}
      reset={
        profile[key] !== null && {
          label: t("profile.useEstimated"),
          onPress: () => onSave({ [key]: null }),
        }
      }
    />
  );
}

/** What the other macro and the least fat leave of the day's energy. */
function capG({ kcalTarget, otherMacroKcal, fatFloorKcal, kcalPerGram }: MacroConfig): number {
  if (kcalTarget <= 0) return Number.POSITIVE_INFINITY;
  return Math.max(0, Math.floor((kcalTarget - otherMacroKcal - fatFloorKcal) / kcalPerGram));
}

import type { ParseKeys } from "i18next";
import { useTranslation } from "react-i18next";
import { ChoiceCard } from "@/ui/forms/ChoiceCard";
import { roundWhole } from "@/values/numbers";
import { CustomLevelForm } from "./CustomLevelForm";
import { customAmount } from "./customAmount";
import type { LevelEditorProps } from "./editor.types";
import { LevelPickerList } from "./LevelPickerList";

interface AmountLevelEditorProps extends LevelEditorProps {
  field: "deficit_kcal" | "auto_buffer_kcal";
  levels: readonly { value: string; labelKey: ParseKeys; descKey: ParseKeys; amount: number }[];
  /** The section of its texts. */
  texts: "deficit" | "buffer";
  maxKcal: number;
  deltas: readonly number[];
}

/** So many kcal a day: one of the usual amounts, or another. */
export function AmountLevelEditor({
  field,
  levels,
  texts,
  maxKcal,
  deltas,
  isCustom,
  ...editor
}: AmountLevelEditorProps) {
  const { t } = useTranslation();
  const { profile, onSave, setIsCustom } = editor;
  const label = t(`${texts}.custom.label`);

  if (isCustom) {
    return (
      <CustomLevelForm
        {...editor}
        label={label}
        stepper={{ step: 1, min: 0, max: maxKcal, deltas }}
        onSave={(amount) => {
          if (amount >= 0) onSave({ [field]: roundWhole(amount) });
        }}
      />
    );
  }

  const value = customAmount(profile[field], levels);
  return (
    <LevelPickerList
      levels={levels}
      isActive={({ amount }) => profile[field] === amount}
      onSelect={({ amount }) => onSave({ [field]: amount })}
    >
      <ChoiceCard
        label={label}
        description={
          value === null ? t(`${texts}.custom.desc`) : t(`${texts}.custom.currentValue`, { value })
        }
        selected={value !== null}
        onPress={() => setIsCustom(true)}
      />
    </LevelPickerList>
  );
}

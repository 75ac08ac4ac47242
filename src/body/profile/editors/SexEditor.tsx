import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { ChoiceCard } from "@/ui/forms/ChoiceCard";
import type { EditorProps } from "./editor.types";

const SEXES = [
  { value: "male", labelKey: "profile.sexMale" },
  { value: "female", labelKey: "profile.sexFemale" },
] as const;

export function SexEditor({ profile, onSave }: EditorProps) {
  const { t } = useTranslation();
  return (
    <View role="radiogroup" className="gap-2">
      {SEXES.map(({ value, labelKey }) => (
        <ChoiceCard
          key={value}
          label={t(labelKey)}
          selected={profile.sex === value}
          onPress={() => onSave({ sex: value })}
        />
      ))}
    </View>
  );
}

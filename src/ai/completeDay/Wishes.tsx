import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { FormField } from "@/ui/forms/FormField";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { MutedText } from "@/ui/MutedText";
import { useCompleteDayStore } from "./useCompleteDayStore";

interface WishesProps {
  /** Chooses who answers. */
  picker: ReactNode;
  disabled: boolean;
}

/** What the AI is to keep in mind when it proposes food. */
export function Wishes({ picker, disabled }: WishesProps) {
  const { t } = useTranslation();
  const { hint, setHint, allowExternal, setAllowExternal } = useCompleteDayStore();
  return (
    <View className="gap-4">
      <MutedText>{t("completeToday.intro")}</MutedText>
      <FormField
        label={t("completeToday.hintLabel")}
        labelRight={picker}
        placeholder={t("completeToday.hintPlaceholder")}
        value={hint}
        onChangeText={setHint}
        editable={!disabled}
        multiline
        className="min-h-[88px]"
      />
      <SwitchRow
        title={t("completeToday.allowExternal")}
        subtitle={t("completeToday.allowExternalHint")}
        value={allowExternal}
        onValueChange={setAllowExternal}
        disabled={disabled}
        className=""
      />
    </View>
  );
}

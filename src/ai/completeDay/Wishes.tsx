import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { FormField } from "@/ui/forms/FormField";
import { SwitchRow } from "@/ui/forms/SwitchRow";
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
      <Text className="text-sm leading-5 text-muted">{t("completeToday.intro")}</Text>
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

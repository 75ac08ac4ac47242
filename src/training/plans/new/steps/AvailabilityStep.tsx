import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { FormField } from "@/ui/forms/FormField";
import { MAX_AVAILABILITY_CHARS } from "../planFormValues";
import type { StartPlanForm } from "../useStartPlanForm";
import { StepError } from "./StepError";
import { StepSection } from "./StepSection";

/** How much time the user has, in hours or in words. */
export function AvailabilityStep({ form }: { form: StartPlanForm }) {
  const { t } = useTranslation();
  return (
    <>
      <StepSection label={t("trainings.new.availabilityTitle")}>
        <View className="gap-1.5">
          <FormField
            label={t("trainings.new.hoursLabel")}
            value={form.hoursText}
            onChangeText={form.setHoursText}
            keyboardType="decimal-pad"
            returnKeyType="done"
          />
          <Text className="text-xs text-muted">{t("trainings.new.hoursHint")}</Text>
          <StepError error={form.stepError("availability")} />
        </View>
      </StepSection>
      <FormField
        label={t("trainings.new.availabilityLabel")}
        placeholder={t("trainings.new.availabilityPlaceholder")}
        value={form.availabilityNote}
        onChangeText={form.setAvailabilityNote}
        maxLength={MAX_AVAILABILITY_CHARS}
        multiline
        className="min-h-24"
      />
    </>
  );
}

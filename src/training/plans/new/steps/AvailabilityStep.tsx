import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { FormField } from "@/ui/forms/FormField";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MAX_AVAILABILITY_CHARS } from "../planFormValues";
import type { StartPlanForm } from "../useStartPlanForm";
import { StepError } from "./StepError";

/** How much time the user has, in hours or in words. */
export function AvailabilityStep({ form }: { form: StartPlanForm }) {
  const { t } = useTranslation();
  return (
    <>
      <SectionHeader uppercase label={t("trainings.new.availabilityTitle")} className="" />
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

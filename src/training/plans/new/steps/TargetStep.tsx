import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { EventRecord } from "@/records/eventRecord";
import { Chip } from "@/ui/forms/Chip";
import { FormField } from "@/ui/forms/FormField";
import { Divider } from "@/ui/lists/Divider";
import { MutedText } from "@/ui/MutedText";
import { LoadError } from "@/ui/screen/LoadError";
import { toLocale } from "@/values/dates";
import { MAX_TARGET_TEXT_CHARS } from "../planFormValues";
import { CUSTOM_TARGET_VALUE } from "../usePlanDraft";
import type { StartPlanForm } from "../useStartPlanForm";
import { eventLabel } from "./eventLabel";
import { StepError } from "./StepError";
import { StepSection } from "./StepSection";

/** What the user trains for: one of their events, or a goal in their own words. */
export function TargetStep({ form }: { form: StartPlanForm }) {
  const { t } = useTranslation();
  const { events, targetKind, bEvents } = form;
  const hasEvents = events.length > 0;
  const isText = targetKind === "text";
  // A missing choice needs no words.
  const error = form.stepError("target") === "eventTooSoon" ? "eventTooSoon" : null;

  return (
    <>
      <StepSection label={t("trainings.new.targetLabel")}>
        {hasEvents ? <TargetChips form={form} /> : <NoEvents form={form} />}
      </StepSection>
      {hasEvents && (isText || bEvents.length > 0 || error) && <Divider />}
      <StepError error={error} />
      {isText && (
        <FormField
          label={t("trainings.new.textLabel")}
          placeholder={t("trainings.new.textPlaceholder")}
          value={form.targetText}
          onChangeText={form.setTargetText}
          maxLength={MAX_TARGET_TEXT_CHARS}
          multiline
          className="min-h-24"
        />
      )}
      {bEvents.length > 0 && <BEvents events={bEvents} />}
    </>
  );
}

/** A long name takes several lines. */
const WITHIN_LINE = { maxWidth: "100%" } as const;

function TargetChips({ form }: { form: StartPlanForm }) {
  const { t, i18n } = useTranslation();
  const locale = toLocale(i18n.language);
  const choices = [
    ...form.events.map((event) => ({ value: event.id, label: eventLabel(event, locale) })),
    { value: CUSTOM_TARGET_VALUE, label: t("trainings.new.customOption") },
  ];
  return (
    <View className="flex-row flex-wrap gap-2">
      {choices.map(({ value, label }) => (
        <Chip
          key={value}
          label={label}
          selected={value === form.targetValue}
          onPress={() => form.selectTarget(value)}
          pressScale={false}
          wrapperStyle={WITHIN_LINE}
        />
      ))}
    </View>
  );
}

function NoEvents({ form }: { form: StartPlanForm }) {
  const { t } = useTranslation();
  if (form.eventsFailed) return <LoadError onRetry={form.reloadEvents} />;
  return <MutedText>{t("trainings.new.noEvents")}</MutedText>;
}

function BEvents({ events }: { events: readonly EventRecord[] }) {
  const { t, i18n } = useTranslation();
  return (
    <View className="gap-1">
      <MutedText>{t("trainings.new.bEvents", { count: events.length })}</MutedText>
      {events.map((event) => (
        <Text key={event.id} className="text-[13px] leading-[18px] text-foreground">
          {eventLabel(event, toLocale(i18n.language))}
        </Text>
      ))}
    </View>
  );
}

import type { ParseKeys } from "i18next";
import ArrowRightFromLine from "lucide-react-native/icons/arrow-right-from-line";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { PRE_EVENT_TAG_COLOR } from "@/diet/modes/dayModes";
import type { NextStep } from "@/diet/modes/nextSteps";
import { fmtDateInSentence, toLocale } from "@/values/dates";
import { getTagColorHex } from "@/values/tagColors";

interface NextStepsListProps {
  steps: readonly NextStep[];
  headingKey?: ParseKeys;
}

/** What follows the mode that is on, in order. */
export function NextStepsList({
  steps,
  headingKey = "preEventMode.afterEvent",
}: NextStepsListProps) {
  const { t } = useTranslation();
  if (steps.length === 0) return null;
  return (
    <View className="gap-1">
      <View className="flex-row items-center gap-2">
        <ArrowRightFromLine size={14} color={getTagColorHex(PRE_EVENT_TAG_COLOR)} />
        <Text className="flex-1 text-[13px] font-semibold text-foreground">{t(headingKey)}</Text>
      </View>
      {steps.map((step, index) => (
        <StepLine key={step.mode} step={step} number={index + 1} />
      ))}
    </View>
  );
}

function StepLine({ step: { mode, from, until }, number }: { step: NextStep; number: number }) {
  const { t, i18n } = useTranslation();
  const inWords = (date: string) => fmtDateInSentence(date, toLocale(i18n.language));
  const parts = [
    `${number}. ${t(`preEventMode.afterMode.${mode}`)}`,
    from && t("preEventMode.afterFrom", { date: inWords(from) }),
    until && t("preEventMode.afterUntil", { date: inWords(until) }),
  ];
  return (
    <Text className="ml-[22px] text-[13px] text-muted">{parts.filter(Boolean).join(" · ")}</Text>
  );
}

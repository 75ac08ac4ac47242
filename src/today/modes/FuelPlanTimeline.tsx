import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { buildFuelTimeline, type FuelRun, type FuelStep } from "@/diet/modes/getFuelStep";
import type { NextStep } from "@/diet/modes/nextSteps";
import type { FuelTier } from "@/records/fuelTiers";
import { fmtShortDate, toLocale } from "@/values/dates";
import { getTagColorHex, type TagColorKey } from "@/values/tagColors";
import { NextStepsList } from "./NextStepsList";

interface FuelPlanTimelineProps {
  tier: FuelTier;
  eventDate: string;
  afterSteps?: readonly NextStep[];
}

/** What to eat in the days before an event, and what comes after it. */
export function FuelPlanTimeline({ tier, eventDate, afterSteps = [] }: FuelPlanTimelineProps) {
  return (
    <View className="gap-3">
      <View className="gap-1.5">
        {buildFuelTimeline(tier, eventDate).map((run) => (
          <RunLine key={run.from} run={run} />
        ))}
      </View>
      <NextStepsList steps={afterSteps} />
    </View>
  );
}

const PHASE_COLORS: Record<FuelStep["phase"], TagColorKey> = {
  pause: "amber",
  ramp: "orange",
  load: "orange",
  race: "red",
  none: "amber",
};

function RunLine({ run }: { run: FuelRun }) {
  const { t, i18n } = useTranslation();
  const inWords = (date: string) => fmtShortDate(date, toLocale(i18n.language));
  const { phase, carbsPerKg, fiberG, from, to } = run;
  const parts = [
    from === to ? inWords(from) : `${inWords(from)} – ${inWords(to)}`,
    t(`fuel.phase.${phase}`),
    carbsPerKg !== null && t("fuel.carbsPerKg", { gPerKg: carbsPerKg }),
    fiberG !== null && t("fuel.fiber", { g: fiberG }),
  ];
  return (
    <View className="flex-row gap-2">
      {/* As high as the first line of the text, which may need two. */}
      <View className="h-[18px] justify-center">
        <View
          className="h-2 w-2 rounded-full"
          style={{ backgroundColor: getTagColorHex(PHASE_COLORS[phase]) }}
        />
      </View>
      <Text className="flex-1 text-[13px] leading-[18px] text-foreground">
        {parts.filter(Boolean).join(" · ")}
      </Text>
    </View>
  );
}

import type { TFunction } from "i18next";
import { memo, useState } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, Text, View } from "react-native";
import { type PhaseReason, PRE_EVENT_TAG_COLOR } from "@/diet/modes/dayModes";
import { type FuelStep, fuelBadgeKind } from "@/diet/modes/getFuelStep";
import { FUEL_TIER_COLOR } from "@/records/fuelTiers";
import type { ScreenMode } from "@/today/screenMode/useScreenMode";
import { Badge } from "@/ui/lists/Badge";
import { mixHex } from "@/ui/theme/palette";
import { useColors } from "@/ui/theme/theme";
import { dateFormat, toLocale } from "@/values/dates";
import { getTagColorHex } from "@/values/tagColors";
import { type ModeInfoItem, ModeInfoSheet } from "./ModeInfoSheet";
import { ViewToggle } from "./ViewToggle";

interface TodayDateHeaderProps {
  date: string;
  fuelStep: FuelStep;
  dayMode: ScreenMode["day"];
  /** Null unless a cut takes something off the day. */
  activeDeficitKcal: number | null;
  /** Opens what belongs to a reason, or to the cut for null. */
  onOpenCut: (reason: PhaseReason | null) => void;
  isHardRaceDay: boolean;
  /** Only on a hard race day. */
  ultraColor?: string;
  onToggleCollapsed: () => void;
}

/** The shown date with the badges of its modes, and the way to the other view of the cards. */
export const TodayDateHeader = memo(function TodayDateHeader({
  date,
  fuelStep,
  dayMode,
  activeDeficitKcal,
  onOpenCut,
  isHardRaceDay,
  ultraColor,
  onToggleCollapsed,
}: TodayDateHeaderProps) {
  const { t } = useTranslation();
  const { success } = useColors();
  const [explained, setExplained] = useState<"fuel" | "ultra" | null>(null);
  return (
    <View className="mb-2 flex-row items-center justify-between gap-3">
      <View className="shrink flex-row flex-wrap items-center gap-x-2 gap-y-1">
        <DateText date={date} />
        {dayMode && (
          <DayModeBadge
            dayMode={dayMode}
            fuelStep={fuelStep}
            onOpenCut={onOpenCut}
            onExplain={() => setExplained("fuel")}
          />
        )}
        {ultraColor && (
          <ModeBadge
            label={t("raceMode.ultraBadge")}
            color={ultraColor}
            onPress={() => setExplained("ultra")}
          />
        )}
        {activeDeficitKcal !== null && (
          <ModeBadge
            label={t("today.deficitActiveBadge")}
            spokenLabel={t("today.deficitActiveA11y", { value: activeDeficitKcal })}
            color={success}
            onPress={() => onOpenCut(null)}
          />
        )}
      </View>
      {!isHardRaceDay && <ViewToggle onPress={onToggleCollapsed} />}
      <ModeInfoSheet
        visible={explained !== null}
        items={explained ? [explain(explained, fuelStep, t)] : []}
        onClose={() => setExplained(null)}
      />
    </View>
  );
});

function DateText({ date }: { date: string }) {
  const { i18n } = useTranslation();
  return (
    <Text className="text-[11px] font-semibold uppercase tracking-wider text-muted">
      {fmtDateLine(date, toLocale(i18n.language))}
    </Text>
  );
}

const fmtDateLine = dateFormat({
  weekday: "short",
  day: "numeric",
  month: "short",
  year: "numeric",
});

interface DayModeBadgeProps extends Pick<TodayDateHeaderProps, "fuelStep" | "onOpenCut"> {
  dayMode: NonNullable<ScreenMode["day"]>;
  onExplain: () => void;
}

function DayModeBadge({ dayMode, fuelStep, onOpenCut, onExplain }: DayModeBadgeProps) {
  const { t } = useTranslation();
  const { mode, color } = dayMode;
  if (mode === "pre_event" && fuelStep.phase !== "none") {
    const { badgeKey } = FUEL_TEXTS[fuelBadgeKind(fuelStep)];
    return (
      <ModeBadge
        label={t(badgeKey, { gPerKg: fuelStep.carbsPerKg ?? "" })}
        spokenLabel={t("modeInfo.title")}
        color={color}
        onPress={onExplain}
      />
    );
  }
  return (
    <ModeBadge label={t(`cutPhase.reason.${mode}`)} color={color} onPress={() => onOpenCut(mode)} />
  );
}

interface ModeBadgeProps {
  label: string;
  /** In place of the label. */
  spokenLabel?: string;
  color: string;
  onPress: () => void;
}

function ModeBadge({ label, spokenLabel = label, color, onPress }: ModeBadgeProps) {
  const { bg } = useColors();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={spokenLabel}
      hitSlop={8}
      onPress={onPress}
      className="shrink"
    >
      <Badge
        label={label}
        numberOfLines={1}
        textColor={color}
        bgColor={mixHex(color, bg, 0.13)}
        className="shrink"
      />
    </Pressable>
  );
}

/** Tells what a hard race day does, or what the phase of a fuel plan means. */
function explain(mode: "fuel" | "ultra", step: FuelStep, t: TFunction): ModeInfoItem {
  if (mode === "ultra") {
    return {
      key: "ultra",
      color: getTagColorHex(FUEL_TIER_COLOR.ultra),
      title: t("modeInfo.ultraTitle"),
      body: t("modeInfo.ultraBody"),
    };
  }
  const { titleKey, bodyKey } = FUEL_TEXTS[fuelBadgeKind(step)];
  return {
    key: "preEvent",
    color: getTagColorHex(PRE_EVENT_TAG_COLOR),
    title: t(titleKey),
    body: t(bodyKey, { gPerKg: step.carbsPerKg ?? "" }),
  };
}

const FUEL_TEXTS = {
  pause: {
    badgeKey: "preEventMode.badgePause",
    titleKey: "modeInfo.pauseTitle",
    bodyKey: "modeInfo.pauseBody",
  },
  short: {
    badgeKey: "preEventMode.badgeShort",
    titleKey: "modeInfo.preRaceTitle",
    bodyKey: "modeInfo.preRaceBody",
  },
  ramp: {
    badgeKey: "preEventMode.badgeRamp",
    titleKey: "modeInfo.rampTitle",
    bodyKey: "modeInfo.rampBody",
  },
  load: {
    badgeKey: "preEventMode.badgeLoad",
    titleKey: "modeInfo.carbLoadTitle",
    bodyKey: "modeInfo.carbLoadBody",
  },
} as const;

import { memo, useState } from "react";
import { useTranslation } from "react-i18next";
import { type LayoutChangeEvent, Text, View, type ViewProps } from "react-native";
import { FadeIn, FadeOut, useAnimatedStyle } from "react-native-reanimated";
import { useNumberFormats } from "@/body/stats/useNumberFormats";
import type { PhaseReason } from "@/diet/modes/dayModes";
import { chromeHidden } from "@/shell/tabs/chromeHidden";
import type { DayFigures } from "@/today/figures/calcDayFigures";
import { CompactMacroBars, hasMacroTargets } from "@/today/macros/CompactMacroBars";
import { useModeLift } from "@/today/screenMode/useModeLift";
import type { ScreenMode } from "@/today/screenMode/useScreenMode";
import { AnimatedNumber } from "@/ui/amounts/AnimatedNumber";
import { MacroBar } from "@/ui/amounts/MacroBar";
import { Card } from "@/ui/lists/Card";
import { AnimatedView } from "@/ui/theme/animated";
import { CARD_RADIUS } from "@/ui/theme/shapes";
import { useColors } from "@/ui/theme/theme";
import { useDebouncedValue } from "@/ui/useDebouncedValue";
import { roundWhole } from "@/values/numbers";
import { ActivationHighlight } from "./ActivationHighlight";
import { CollapseSwap } from "./CollapseSwap";
import { DeficitChips, hasDeficitChips } from "./DeficitChips";
import { EnergyRow } from "./EnergyRow";
import { OverlayBadges } from "./OverlayBadges";

interface CalorieSummaryCardProps {
  figures: DayFigures;
  mode: ScreenMode;
  /** Opens what belongs to a reason, or to the cut for null. */
  onOpenCut: (reason: PhaseReason | null) => void;
}

/** What was eaten against the day's target, what was burned, and what is left. */
export const CalorieSummaryCard = memo(function CalorieSummaryCard({
  figures,
  mode,
  onOpenCut,
}: CalorieSummaryCardProps) {
  const { isHardRaceDay, macros } = figures;
  const { t } = useTranslation();
  const liftStyle = useModeLift(mode.active, mode.color);
  const hasChips = !isHardRaceDay && hasDeficitChips(figures);
  const { bandHeight, measureNumber, measureChips } = useBadgeBand(hasChips);
  // It joins the macros under it while they are there.
  const joinStyle = useAnimatedStyle(() => {
    const apart = isHardRaceDay ? 1 : chromeHidden.value;
    const radius = CARD_RADIUS * apart;
    const overlap = MACROS_OVERLAP * (1 - apart);
    return {
      borderBottomLeftRadius: radius,
      borderBottomRightRadius: radius,
      paddingBottom: PADDING + overlap,
      marginBottom: -overlap,
    };
  });

  return (
    <ActivationHighlight active={mode.active} color={mode.color}>
      {/* Its height follows the finger, not an animation of its own. */}
      <Card layout={undefined} padding="lg" style={[liftStyle, joinStyle]}>
        {isHardRaceDay ? (
          <>
            <EatenKcal figures={figures} />
            <Text className="text-sm text-muted">{t("raceMode.loggedTodayLabel")}</Text>
          </>
        ) : (
          <AnimatedView entering={FadeIn.duration(150)} exiting={FadeOut.duration(100)}>
            <View className={FIRST_LINE}>
              <View accessible className={`absolute inset-x-0 top-0 ${FIRST_LINE}`}>
                <EatenKcal figures={figures} />
                <TargetText targetKcal={figures.effectiveTarget} />
              </View>
              <RoomForFigures figures={figures} onLayout={measureNumber} />
              {hasChips && (
                <DeficitChips figures={figures} onOpenCut={onOpenCut} onLayout={measureChips} />
              )}
            </View>
            <KcalBar figures={figures} />
            <CollapseSwap alt={hasMacroTargets(macros) && <FoldedMacros macros={macros} />}>
              <EnergyRow figures={figures} />
            </CollapseSwap>
          </AnimatedView>
        )}
      </Card>
      <OverlayBadges overlays={mode.overlays} bandHeight={bandHeight} />
    </ActivationHighlight>
  );
});

/** They are out of sight in the normal view, so the figures on screen come first. */
function FoldedMacros({ macros }: Pick<DayFigures, "macros">) {
  return (
    // Without the last row's gap: the card has its own.
    <View className="-mb-2">
      <Bars macros={useDebouncedValue(macros, 50)} />
    </View>
  );
}

const Bars = memo(CompactMacroBars);

/** The card's own padding. */
const PADDING = 20;
/** It reaches under the macros, or its shadow would fade before theirs begins. */
const MACROS_OVERLAP = 6;
/** For badges that have the upper edge to themselves. */
const FREE_BAND_HEIGHT = 38;

/** The free height above the chips, or beside the number where the chips have a line of their own. */
function useBadgeBand(hasChips: boolean) {
  const [numberBottom, setNumberBottom] = useState(0);
  const [chipsTop, setChipsTop] = useState(0);
  return {
    bandHeight: hasChips ? PADDING + Math.min(numberBottom, chipsTop) : FREE_BAND_HEIGHT,
    measureNumber: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setNumberBottom(layout.y + layout.height),
    measureChips: ({ nativeEvent: { layout } }: LayoutChangeEvent) => setChipsTop(layout.y),
  };
}

const FIRST_LINE = "flex-row flex-wrap items-baseline gap-x-1.5 gap-y-2";
const EATEN_KCAL = "text-[32px] font-bold leading-10";

function EatenKcal({ figures }: { figures: DayFigures }) {
  const { text, simulation } = useColors();
  return (
    <AnimatedNumber
      value={figures.consumedKcal}
      format={useNumberFormats().plain}
      className={EATEN_KCAL}
      style={{ color: figures.previewActive ? simulation : text }}
    />
  );
}

function TargetText({ targetKcal }: { targetKcal: number | null }) {
  const { t } = useTranslation();
  const { plain } = useNumberFormats();
  return (
    <Text className="text-sm text-muted">
      {targetKcal === null ? t("today.noTarget") : t("today.ofKcal", { kcal: plain(targetKcal) })}
    </Text>
  );
}

/**
 * Keeps the room that the day's figures take once the eaten has all its digits: they lie over it, so
 * that the chips stay in their line while a number counts.
 */
function RoomForFigures({
  figures,
  onLayout,
}: { figures: DayFigures } & Pick<ViewProps, "onLayout">) {
  const { consumedKcal, effectiveTarget } = figures;
  const most = Math.max(consumedKcal, effectiveTarget ?? 0, 1000);
  return (
    <View aria-hidden className={`opacity-0 ${FIRST_LINE}`} onLayout={onLayout}>
      <Text className={EATEN_KCAL}>{useNumberFormats().plain(widestLike(most))}</Text>
      <TargetText targetKcal={effectiveTarget === null ? null : widestLike(effectiveTarget)} />
    </View>
  );
}

/** No number with as many digits is wider. */
function widestLike(kcal: number): number {
  return Number("8".repeat(String(roundWhole(kcal)).length));
}

function KcalBar({ figures }: { figures: DayFigures }) {
  const { effectiveTarget, consumedKcal, consumedPct, simPct } = figures;
  const { t } = useTranslation();
  const colors = useColors();
  return (
    <View className="mb-4 mt-2.5">
      <MacroBar
        hideLabelRow
        barHeight={8}
        label={t("statistics.calories")}
        consumed={consumedKcal}
        goal={effectiveTarget ?? undefined}
        fill={consumedPct / 100}
        stackedFill={simPct / 100}
        stackedColor={colors.simulation}
        color={colors.tabTint}
        gradientEndColor={colors.tabTintLight}
        textColor={colors.text}
        subColor={colors.sub}
        trackColor={colors.divider}
      />
    </View>
  );
}

import { memo, type ReactNode, useCallback, useMemo, useState } from "react";
import { View } from "react-native";
import { dayTargetsSignature } from "@/ai/completeDay/daySignature";
import { useCompleteDaySync } from "@/ai/completeDay/useCompleteDaySync";
import { useToday } from "@/diet/day/useToday";
import type { PhaseReason } from "@/diet/modes/dayModes";
import { afterEventSteps } from "@/diet/modes/nextSteps";
import { useDebouncedValue } from "@/ui/useDebouncedValue";
import { useStableCallback } from "@/ui/useStableCallback";
import { CalorieSummaryCard } from "./cards/CalorieSummaryCard";
import { TodayDateHeader } from "./cards/TodayDateHeader";
import { DayLayout } from "./compact/DayLayout";
import { useCompactView } from "./compact/useCompactView";
import { CutNudge } from "./cut/CutNudge";
import { DayLog } from "./DayLog";
import { type DaySheet, DaySheets, type DaySheetsProps } from "./DaySheets";
import { useDayFigures } from "./figures/useDayFigures";
import type { ShownDay } from "./figures/useShownDay";
import { MacrosSummaryCard } from "./macros/MacrosSummaryCard";
import { TodayRoutine } from "./routine/TodayRoutine";
import { SideGlow } from "./screenMode/SideGlow";
import { useScreenMode } from "./screenMode/useScreenMode";
import type { useDaySwipe } from "./useDaySwipe";

interface DayViewProps extends Pick<DaySheetsProps, "events" | "reloadEvents"> {
  day: ShownDay;
  swipe: ReturnType<typeof useDaySwipe>;
}

/** A day that has been read: the cards, the log under them, and what both open. */
export const DayView = memo(function DayView(props: DayViewProps) {
  const { day, swipe, events, reloadEvents } = props;
  const today = useToday();
  const { isToday, profile, target, figures } = useDayFigures(day);
  const { isHardRaceDay, cutStatus } = figures;
  const targetsSignature = dayTargetsSignature(figures.effectiveTarget, target.macroTargets);
  useCompleteDaySync(day.entries, isToday && !target.loading, targetsSignature);
  const mode = useScreenMode(figures.modeInput);
  const compact = useCompactView(isHardRaceDay);
  const [openSheet, setOpenSheet] = useState<DaySheet | null>(null);
  const openCut = useStableCallback((reason: PhaseReason | null) => {
    const steps = afterEventSteps(profile, cutStatus, today);
    setOpenSheet(sheetFor(reason, steps.length > 0));
  });
  const openMacros = useCallback(() => setOpenSheet("macros"), []);
  const openAutoMeal = useCallback(() => setOpenSheet("autoMeal"), []);
  const plannedSessions = target.planned.sessions;
  const { scrollToTop } = compact;
  const log = useMemo(
    () => (
      <DayLog
        day={day}
        figures={figures}
        plannedSessions={plannedSessions}
        onAutoMealPress={openAutoMeal}
        onOtherDay={scrollToTop}
      />
    ),
    [day, figures, plannedSessions, openAutoMeal, scrollToTop],
  );

  // At first its target would be one without what the last days change about it.
  const [isComplete, setIsComplete] = useState(false);
  if (!isComplete && !target.loading) setIsComplete(true);
  if (!isComplete) return null;

  return (
    <View className="flex-1">
      <SideGlow active={mode.active} color={mode.color} />
      <DayLayout
        compact={compact}
        swipe={swipe}
        head={
          <>
            <TodayDateHeader
              date={day.date}
              fuelStep={figures.fuelStep}
              dayMode={mode.day}
              activeDeficitKcal={figures.activeCut ? figures.deficitKcal : null}
              onOpenCut={openCut}
              isHardRaceDay={isHardRaceDay}
              ultraColor={mode.overlays.find((overlay) => overlay.mode === "ultra")?.color}
              onToggleCollapsed={compact.toggle}
            />
            {isToday && <CutNudge status={cutStatus} onOpenCut={() => setOpenSheet("cut")} />}
          </>
        }
        calories={<CalorieSummaryCard figures={figures} mode={mode} onOpenCut={openCut} />}
        macros={
          !isHardRaceDay && (
            <MacrosCard
              macros={figures.macros}
              fatFloorG={target.targets.fatFloorG}
              proteinFloorG={target.options.proteinFloorG ?? null}
              mode={mode}
              onPress={openMacros}
            />
          )
        }
        log={<Late>{log}</Late>}
      />
      <TodayRoutine date={day.date} figures={figures} />
      <DaySheets
        open={openSheet}
        onClose={() => setOpenSheet(null)}
        date={day.date}
        figures={figures}
        target={target}
        events={events}
        reloadEvents={reloadEvents}
      />
    </View>
  );
});

/**
 * The rows of a day take longer than all the rest: the new figures first begin to move. (A deferred
 * value would hold up their numbers until the last row is done.)
 */
function Late({ children }: { children: ReactNode }) {
  return useDebouncedValue(children, 50);
}

/** What a sheet opens over is not drawn again. */
const MacrosCard = memo(MacrosSummaryCard);

function sheetFor(reason: PhaseReason | null, hasStepsAfterEvent: boolean): DaySheet {
  if (reason === "recovery" || reason === "illness") return reason;
  return reason === "pre_event" && hasStepsAfterEvent ? "pre_event" : "cut";
}

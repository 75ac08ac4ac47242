import { useState } from "react";
import { View } from "react-native";
import { useToday } from "@/diet/day/useToday";
import { afterEventSteps } from "@/diet/modes/nextSteps";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { CalorieSummaryCard } from "./cards/CalorieSummaryCard";
import { TodayDateHeader } from "./cards/TodayDateHeader";
import { DayLayout } from "./compact/DayLayout";
import { useCompactView } from "./compact/useCompactView";
import { DayLoadingOverlay } from "./DayLoadingOverlay";
import { DayLog } from "./DayLog";
import { type DaySheet, DaySheets } from "./DaySheets";
import { useDayFigures } from "./figures/useDayFigures";
import type { ShownDay } from "./figures/useShownDay";
import { CompactMacroBars, hasMacroTargets } from "./macros/CompactMacroBars";
import { MacrosSummaryCard } from "./macros/MacrosSummaryCard";
import { CutNudge } from "./prompts/CutNudge";
import { DayPrompts } from "./prompts/DayPrompts";
import { SideGlow } from "./screenMode/SideGlow";
import { useScreenMode } from "./screenMode/useScreenMode";
import { useAutoMeal } from "./useAutoMeal";
import type { useDaySwipe } from "./useDaySwipe";
import type { useIntervalsEvents } from "./useIntervalsEvents";

interface DayViewProps {
  day: ShownDay;
  /** Another day is being read. Nothing may act on this one any more. */
  isLeaving: boolean;
  swipe: ReturnType<typeof useDaySwipe>;
  upcoming: ReturnType<typeof useIntervalsEvents>;
}

/** A day that has been read: the cards, the log under them, and what both open. */
export function DayView({ day, isLeaving, swipe, upcoming }: DayViewProps) {
  const today = useToday();
  const { isToday, profile, target, figures } = useDayFigures(day);
  const { isHardRaceDay, burnedKcal, cutStatus, macros } = figures;
  const mode = useScreenMode(figures.modeInput);
  const compact = useCompactView(isHardRaceDay);
  const [openSheet, setOpenSheet] = useState<DaySheet | null>(null);
  const openCut = (reason: string | null) => {
    const steps = afterEventSteps(profile, cutStatus, today);
    setOpenSheet(sheetFor(reason, steps.length > 0));
  };

  const isProfileLoaded = useProfileStore((state) => state.initialized);
  const certainToday = isToday && !isLeaving && isProfileLoaded ? day.date : null;
  useAutoMeal({
    today: certainToday,
    bufferKcal: isHardRaceDay ? 0 : (profile.auto_buffer_kcal ?? 0),
    entry: figures.autoMealEntry,
  });

  // At first its target would be one without what the last days change about it.
  const [isComplete, setIsComplete] = useState(false);
  if (!isComplete && !target.loading) setIsComplete(true);
  if (!isComplete) return <DayLoadingOverlay visible />;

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
        calories={
          <CalorieSummaryCard
            figures={figures}
            mode={mode}
            onOpenCut={openCut}
            altBelowBar={
              hasMacroTargets(macros) && (
                // Without the last row's gap: the card has its own.
                <View className="-mb-2">
                  <CompactMacroBars macros={macros} />
                </View>
              )
            }
          />
        }
        macros={
          !isHardRaceDay && (
            <MacrosSummaryCard
              macros={macros}
              fatFloorG={target.targets.fatFloorG}
              proteinFloorG={target.options.proteinFloorG ?? null}
              mode={mode}
              onPress={() => setOpenSheet("macros")}
            />
          )
        }
        log={<DayLog day={day} figures={figures} />}
      />
      <DayPrompts today={certainToday} isHardRaceDay={isHardRaceDay} burnedKcal={burnedKcal} />
      <DaySheets
        open={openSheet}
        onClose={() => setOpenSheet(null)}
        date={day.date}
        {...{ figures, target, upcoming }}
      />
      <DayLoadingOverlay visible={isLeaving} />
    </View>
  );
}

function sheetFor(reason: string | null, hasStepsAfterEvent: boolean): DaySheet {
  if (reason === "recovery" || reason === "illness") return reason;
  return reason === "pre_event" && hasStepsAfterEvent ? "pre_event" : "cut";
}

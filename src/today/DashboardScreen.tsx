import { useMemo } from "react";
import { View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import { useIsArchivedDate } from "@/diet/day/isArchivedDate";
import { useUIStore } from "@/diet/day/useUIStore";
import { useGestureActionStore } from "@/records/gestureActions";
import { useFab } from "@/shell/tabs/FABHost";
import { type FabActionId, useFabActions } from "@/shell/tabs/useFabActions";
import { useIntervalsEvents } from "@/training/intervals/useIntervalsEvents";
import { LoadError } from "@/ui/screen/LoadError";
import { useColors } from "@/ui/theme/theme";
import { DayLoadingOverlay } from "./DayLoadingOverlay";
import { DayView } from "./DayView";
import { useShownDay } from "./figures/useShownDay";
import { findGestureAction } from "./findGestureAction";
import { useFuelPlanActivation } from "./modes/useFuelPlanActivation";
import { useDaySwipe } from "./useDaySwipe";
import { useProfileUpkeep } from "./useProfileUpkeep";

/** The Today tab: one day with its targets and its log. */
export function DashboardScreen() {
  const { bg } = useColors();
  const date = useUIStore((state) => state.currentDate);
  const { day, status, reload } = useShownDay(date);
  const { events, reload: reloadEvents } = useIntervalsEvents();
  const swipe = useDaySwipe();
  useDayFab(date);
  useProfileUpkeep();
  useFuelPlanActivation(events);

  return (
    <View className="flex-1" style={{ backgroundColor: bg }}>
      {day ? (
        <DayView day={day} swipe={swipe} events={events} reloadEvents={reloadEvents} />
      ) : (
        <GestureDetector gesture={swipe} touchAction="pan-y">
          <View collapsable={false} className="flex-1 px-5 pt-4">
            {status === "failed" && <LoadError onRetry={reload} />}
          </View>
        </GestureDetector>
      )}
      <DayLoadingOverlay visible={status === "loading"} />
    </View>
  );
}

const NO_PRIMARY_ACTIONS: FabActionId[] = [];

/** The add button has no use on a day whose food can't be changed any more. */
function useDayFab(date: string) {
  const isArchived = useIsArchivedDate(date);
  const actions = useFabActions(NO_PRIMARY_ACTIONS);
  const longPressAction = useGestureActionStore((state) => state.plusLongPressAction);
  // The same for each day: a change of what the button does reaches the whole app.
  const config = useMemo(
    () => ({ actions, onLongPress: findGestureAction(longPressAction) }),
    [actions, longPressAction],
  );
  useFab(isArchived ? null : config);
}

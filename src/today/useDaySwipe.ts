import { useUIStore } from "@/diet/day/useUIStore";
import { haptics } from "@/platform/haptics";
import { useGestureActionStore } from "@/records/gestureActions";
import { useHorizontalSwipe } from "@/ui/screen/useHorizontalSwipe";
import { todayISO } from "@/values/dates";
import { findGestureAction } from "./findGestureAction";

/** Moves from day to day. There is none after today, so that way leads where the user likes. */
export function useDaySwipe() {
  return useHorizontalSwipe((direction) => {
    const { currentDate, nextDay, prevDay } = useUIStore.getState();
    if (direction === 1 && currentDate === todayISO()) return openChosenScreen();
    haptics.tap();
    if (direction === 1) nextDay();
    else prevDay();
  });
}

function openChosenScreen() {
  const open = findGestureAction(useGestureActionStore.getState().swipeLeftAction);
  if (!open) return haptics.warning();
  haptics.tap();
  open();
}

import { router } from "expo-router";
import { useUIStore } from "@/diet/day/useUIStore";
import { haptics } from "@/platform/haptics";
import { gestureActionRoute, useGestureActionStore } from "@/records/gestureActions";
import { useHorizontalSwipe } from "@/ui/screen/useHorizontalSwipe";
import { useStableCallback } from "@/ui/useStableCallback";
import { todayISO } from "@/values/dates";

/** Moves from day to day. There is none after today, so that way leads where the user likes. */
export function useDaySwipe() {
  return useHorizontalSwipe(
    useStableCallback((direction: 1 | -1) => {
      const { currentDate, nextDay, prevDay } = useUIStore.getState();
      if (direction === 1 && currentDate === todayISO()) return openChosenScreen(currentDate);
      haptics.tap();
      if (direction === 1) nextDay();
      else prevDay();
    }),
  );
}

function openChosenScreen(date: string) {
  const route = gestureActionRoute(useGestureActionStore.getState().swipeLeftAction, date);
  if (route === null) return haptics.warning();
  haptics.tap();
  router.push(route);
}

import type { DayStat } from "@/diet/targets/calcDayStat";
import type { Palette } from "@/ui/theme/palette";
import { isLoggedDay } from "../isLoggedDay";

type DayState = "on" | "over" | "none" | "future";

/** Without a day it is one that is still to come. */
export function dayState(day: DayStat | undefined): DayState {
  if (!day || day.isFuture) return "future";
  if (!isLoggedDay(day)) return "none";
  return day.target !== null && day.kcal > day.target ? "over" : "on";
}

export function ringStyle(isToday: boolean, color: string) {
  return { borderColor: isToday ? color : "transparent" };
}

export function dotStyle(
  state: DayState,
  { tabTint, danger, sub }: Pick<Palette, "tabTint" | "danger" | "sub">,
) {
  const styles = {
    on: { borderColor: tabTint, backgroundColor: tabTint },
    over: { borderColor: danger },
    none: { borderColor: sub },
    future: { borderColor: sub, opacity: 0.3 },
  };
  return styles[state];
}

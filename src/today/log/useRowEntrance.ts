import { type EntryOrExitLayoutType, FadeInUp } from "react-native-reanimated";
import { useSettledFocus } from "@/ui/screen/useSettledFocus";

const STEP_MS = 40;
const LAST_STEP = 8;

/**
 * How the rows of a list come in, by their positions: one after another, unless the screen has only
 * just opened.
 *
 *     const entrance = useRowEntrance();
 *     <AnimatedView entering={entrance(index)}>{row}</AnimatedView>
 */
export function useRowEntrance(): (position: number) => EntryOrExitLayoutType | undefined {
  const isSettled = useSettledFocus();
  return (position) =>
    isSettled ? FadeInUp.duration(220).delay(Math.min(position, LAST_STEP) * STEP_MS) : undefined;
}

import { type FunctionComponent, memo } from "react";
import { useAnimatedStyle } from "react-native-reanimated";
import { AnimatedView } from "@/ui/theme/animated";
import { useAnimatedTarget } from "@/ui/theme/useAnimatedTarget";

/**
 * Fades a card that still shows the last period, but not so fast that a short wait would flicker.
 * The card itself is drawn again only for new properties:
 *
 *     export const WeekDayRows = dimWhileLoading(function WeekDayRows({ days }: WeekDayRowsProps) {
 */
export function dimWhileLoading<Props extends object>(
  Card: FunctionComponent<Props>,
): FunctionComponent<Props & { loading: boolean }> {
  const Drawn = memo(Card as FunctionComponent<object>);
  return function Dimmed({ loading, ...card }) {
    const opacity = useAnimatedTarget(loading ? 0.5 : 1, FADING);
    const style = useAnimatedStyle(() => ({ opacity: opacity.value }));
    return (
      <AnimatedView style={style}>
        <Drawn {...card} />
      </AnimatedView>
    );
  };
}

const FADING = { duration: 200 };

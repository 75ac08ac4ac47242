import { NavigationContext } from "expo-router/react-navigation";
import { use, useCallback, useSyncExternalStore } from "react";

/**
 * Whether the screen around it is in front, for what would cover the screen to which a link leads. What
 * stands beside the screens always is.
 */
export function useIsInFront(): boolean {
  const screen = use(NavigationContext);
  const watch = useCallback(
    (onChange: () => void) => {
      const stops = [screen?.addListener("focus", onChange), screen?.addListener("blur", onChange)];
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    [screen],
  );
  return useSyncExternalStore(watch, () => screen?.isFocused() !== false);
}

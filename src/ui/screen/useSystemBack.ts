import { useFocusEffect } from "expo-router/react-navigation";
import { useCallback } from "react";
import { BackHandler } from "react-native";
import { useStableCallback } from "@/ui/useStableCallback";

/**
 * Where the phone's back action leads within a screen. It leaves the screen while there is nothing to go
 * back to, and would otherwise cost what nothing keeps:
 *
 *     useSystemBack(position > 1 && (() => goTo(position - 1)));
 */
export function useSystemBack(goBack: (() => void) | false | undefined): void {
  const onBack = useStableCallback(() => {
    if (goBack) goBack();
    return Boolean(goBack);
  });
  useFocusEffect(
    useCallback(() => {
      const subscription = BackHandler.addEventListener("hardwareBackPress", onBack);
      return () => subscription.remove();
    }, [onBack]),
  );
}

import { useFocusEffect } from "expo-router/react-navigation";
import { useCallback } from "react";
import { BackHandler } from "react-native";
import { useStableCallback } from "@/ui/useStableCallback";

/**
 * Leads the phone's back action one step back within a screen, as the arrow under its form does. Leaving
 * the screen there would cost what nothing keeps. Without a step to go back to, it leaves the screen:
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

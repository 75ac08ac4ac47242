import { useFocusEffect } from "expo-router";
import { useCallback } from "react";
import { BackHandler } from "react-native";

/**
 * Keeps the system's back action from closing a form that is being saved. It would leave a draft of
 * what is already stored a moment later.
 */
export function useStayWhileSaving(isSaving: boolean): void {
  useFocusEffect(
    useCallback(() => {
      if (!isSaving) return;
      const subscription = BackHandler.addEventListener("hardwareBackPress", () => true);
      return () => subscription.remove();
    }, [isSaving]),
  );
}

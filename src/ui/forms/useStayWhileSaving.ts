import { useFocusEffect } from "expo-router/react-navigation";
import { useCallback } from "react";
import { BackHandler } from "react-native";

let savingForms = 0;
const waiting: (() => void)[] = [];

/**
 * Keeps the system's back action from closing a form that is being saved. It would leave a draft of
 * what is already stored a moment later.
 */
export function useStayWhileSaving(isSaving: boolean): void {
  useFocusEffect(
    useCallback(() => {
      if (!isSaving) return;
      const subscription = BackHandler.addEventListener("hardwareBackPress", () => true);
      savingForms++;
      return () => {
        subscription.remove();
        savingForms--;
        if (savingForms === 0) for (const leave of waiting.splice(0)) leave();
      };
    }, [isSaving]),
  );
}

/** For what leads away from any screen: runs at once, or when the form in front has been saved. */
export function afterSaving(leave: () => void): void {
  if (savingForms === 0) leave();
  else waiting.push(leave);
}

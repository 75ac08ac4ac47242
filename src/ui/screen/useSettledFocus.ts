import { useFocusEffect } from "expo-router/react-navigation";
import { useCallback, useState } from "react";

/** Whether the screen has had focus for the delay, by which its opening transition is over. */
export function useSettledFocus(delayMs = 350): boolean {
  const [isSettled, setIsSettled] = useState(false);
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => setIsSettled(true), delayMs);
      return () => {
        clearTimeout(timer);
        setIsSettled(false);
      };
    }, [delayMs]),
  );
  return isSettled;
}

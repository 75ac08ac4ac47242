import { AppState as NativeAppState } from "react-native";
import type { AppState } from "./appState.types";

/** In the browser a page is active while its tab is visible. */
export const appState: AppState = {
  isActive: () => NativeAppState.currentState === "active",
  onActivate: (listener) => onChangeTo("active", listener),
  onBackground: (listener) => onChangeTo("background", listener),
};

function onChangeTo(wanted: "active" | "background", listener: () => void): () => void {
  const subscription = NativeAppState.addEventListener("change", (state) => {
    if (state === wanted) listener();
  });
  return () => subscription.remove();
}

import { BackHandler } from "react-native";

/** Takes the back action of the system from the screen, for something that lies over it. */
export function onBackPress(handle: () => void): () => void {
  const subscription = BackHandler.addEventListener("hardwareBackPress", () => {
    handle();
    return true;
  });
  return () => subscription.remove();
}

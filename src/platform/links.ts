import { Linking } from "react-native";
import type { Links } from "./links.types";

export const links: Links = {
  open: (url) => succeeds(() => Linking.openURL(url)),
  openAppSettings: () => succeeds(() => Linking.openSettings()),
};

async function succeeds(action: () => Promise<void>): Promise<boolean> {
  try {
    await action();
    return true;
  } catch {
    return false;
  }
}

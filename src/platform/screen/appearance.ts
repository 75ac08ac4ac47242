import { Appearance } from "react-native";

/** Whether what the system draws over the app, such as its pickers, is light or dark. */
export function setSystemScheme(scheme: "light" | "dark" | "unspecified"): void {
  Appearance.setColorScheme(scheme);
}

import { View, type ViewStyle } from "react-native";
import { FAB_ROOM } from "./floatingButton";

export const footerPaddingTop = 8;

/** The frame of every footer. */
export const footerStyle: ViewStyle = { paddingHorizontal: 20, paddingTop: footerPaddingTop };

/** Ends scrolled content, so that it can be scrolled clear of the system's bar. */
export function bottomInsetSpacer(height: number) {
  return <View style={{ height }} />;
}

/** The content style of a list that scrolls under a floating button. */
export function stackListContent(bottomInset: number): ViewStyle {
  return { paddingBottom: bottomInset + FAB_ROOM };
}

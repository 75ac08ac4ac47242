import { View } from "react-native";

/** Stands in for every screen that the app doesn't have yet. The stack gives it its header. */
export function UnbuiltScreen() {
  return <View className="flex-1 bg-background" />;
}

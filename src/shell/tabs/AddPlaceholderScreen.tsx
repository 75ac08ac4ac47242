import { Redirect } from "expo-router";
import { View } from "react-native";

/** Stands behind the add button, whose tab never opens. Only a link can lead here, and goes on. */
export function AddPlaceholderScreen() {
  return (
    <View className="flex-1 bg-background">
      <Redirect href="/" />
    </View>
  );
}

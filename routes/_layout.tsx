import "@/ui/global.css";
import "@/i18n/i18n";
import { Stack } from "expo-router";
import { View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { KeyboardProvider } from "react-native-keyboard-controller";
import { ConfirmModalHost } from "@/ui/ConfirmModalHost";
import { ToastHost } from "@/ui/ToastHost";
import { useThemeVars } from "@/ui/theme";

export default function RootRoute() {
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <KeyboardProvider>
        <View className="flex-1" style={useThemeVars()}>
          <Stack screenOptions={{ headerShown: false }} />
          <ConfirmModalHost />
          <ToastHost />
        </View>
      </KeyboardProvider>
    </GestureHandlerRootView>
  );
}

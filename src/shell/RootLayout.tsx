import { QueryClientProvider } from "@tanstack/react-query";
import * as SplashScreen from "expo-splash-screen";
import * as SystemUI from "expo-system-ui";
import { useEffect } from "react";
import { View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { KeyboardProvider } from "react-native-keyboard-controller";
import { DatabaseProvider } from "@/db/live/DatabaseProvider";
import { migrateDbIfNeeded } from "@/db/upgrade/migrateDbIfNeeded";
import { SimulationSheet } from "@/food/basket/SimulationSheet";
import { refreshNotificationCenter } from "@/notifications/center/refreshNotificationCenter";
import { handleReminderAction } from "@/notifications/responses/handleReminderAction";
import { initNotificationListeners } from "@/notifications/responses/initNotificationListeners";
import { registerReminderCategory } from "@/notifications/responses/registerReminderCategory";
import { logFailure } from "@/platform/logFailure";
import { queryClient } from "@/platform/network/queryClient";
import { notifications } from "@/platform/notifications/notifications";
import { NoteSheet } from "@/today/NoteSheet";
import { ConfirmModalHost } from "@/ui/overlays/ConfirmModalHost";
import { DropdownMenuHost } from "@/ui/overlays/DropdownMenuHost";
import { ToastHost } from "@/ui/overlays/ToastHost";
import { AndroidNavBarFiller } from "@/ui/screen/AndroidNavBarFiller";
import { useColors, useSystemScheme, useThemeVars } from "@/ui/theme/theme";
import { DatabaseFailure } from "./DatabaseFailure";
import { LanguageGate } from "./LanguageGate";
import { ModalStack } from "./ModalStack";
import { NotificationBanners } from "./NotificationBanners";
import { NotificationLaunchHandler } from "./NotificationLaunchHandler";
import { QuickActionsHost } from "./shortcuts/QuickActionsHost";
import { FABHost } from "./tabs/FABHost";
import { WelcomeSheet } from "./WelcomeSheet";

// It goes when there is something to see: the first screen, or why there is none.
SplashScreen.preventAutoHideAsync().catch(logFailure("preventAutoHideAsync"));

/** Everything that all screens live in. The router adds the safe-area insets around it. */
export function RootLayout() {
  const { bg } = useColors();
  useSystemScheme();
  useEffect(listenToNotifications, []);
  useEffect(() => {
    SystemUI.setBackgroundColorAsync(bg).catch(logFailure("setBackgroundColorAsync"));
  }, [bg]);

  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <View className="flex-1" style={useThemeVars()}>
        <KeyboardProvider>
          <DatabaseProvider
            onOpen={migrateDbIfNeeded}
            renderFailure={(failure) => <DatabaseFailure {...failure} />}
          >
            <QueryClientProvider client={queryClient}>
              <LanguageGate>
                {/* Around the basket's button, too, which would cover the end of a menu otherwise. */}
                <DropdownMenuHost>
                  <FABHost>
                    <ModalStack />
                    <NotificationLaunchHandler />
                    <QuickActionsHost />
                    <ConfirmModalHost />
                    <WelcomeSheet />
                    <NoteSheet />
                    <SimulationSheet />
                    {/* Beside that button, which would cover its end otherwise. */}
                    <ToastHost />
                  </FABHost>
                </DropdownMenuHost>
              </LanguageGate>
            </QueryClientProvider>
          </DatabaseProvider>
          <AndroidNavBarFiller />
          {notifications.banners && <NotificationBanners banners={notifications.banners} />}
        </KeyboardProvider>
      </View>
    </GestureHandlerRootView>
  );
}

function listenToNotifications(): () => void {
  registerReminderCategory().catch(logFailure("registerReminderCategory"));
  return initNotificationListeners(
    () => refreshNotificationCenter().catch(logFailure("refreshNotificationCenter")),
    (response) => handleReminderAction(response).catch(logFailure("handleReminderAction")),
  );
}

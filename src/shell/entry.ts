import "@expo/metro-runtime";
import "@/platform/network/installNetworkTracking";
import "@/platform/screen/sizesOfCoveredScreens";
import "@/platform/screen/tabKeyStaysInFront";
import { App } from "expo-router/build/qualified-entry";
import { renderRootComponent } from "expo-router/build/renderRootComponent";
import { defineReminderActionTask } from "@/notifications/responses/handleReminderAction";
import { logFailure } from "@/platform/logFailure";

// Here and not in a screen: the phone runs this file, and nothing else, for the buttons of a
// reminder while the app is closed.
defineReminderActionTask().catch(logFailure("defineReminderActionTask"));

renderRootComponent(App);

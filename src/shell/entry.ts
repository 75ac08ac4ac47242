import "@expo/metro-runtime";
import "@/platform/installNetworkTracking";
import { App } from "expo-router/build/qualified-entry";
import { renderRootComponent } from "expo-router/build/renderRootComponent";
import { defineReminderActionTask } from "@/notifications/responses/handleReminderAction";

// Here and not in a screen: the phone runs this file, and nothing else, for the buttons of a
// reminder while the app is closed.
defineReminderActionTask().catch(() => {});

renderRootComponent(App);

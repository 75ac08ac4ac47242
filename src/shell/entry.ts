import "@expo/metro-runtime";
import "@/platform/installNetworkTracking";
import { App } from "expo-router/build/qualified-entry";
import { renderRootComponent } from "expo-router/build/renderRootComponent";

renderRootComponent(App);

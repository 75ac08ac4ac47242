import { DarkTheme, DefaultTheme, ThemeProvider } from "expo-router";
import { StatusBar } from "expo-status-bar";
import { type ReactNode, useMemo } from "react";
import { ProfileHelpButton } from "@/body/profile/ProfileHelpButton";
import {
  getAddDishHeaderStyle,
  getAddEntryHeaderStyle,
  type RouteParams,
} from "@/food/editors/headerStyles";
import { HistoryHeaderActions } from "@/food/history/HistoryHeaderActions";
import { FoodLibraryHeaderActions } from "@/food/library/FoodLibraryHeaderActions";
import { NotificationsHeaderMenu } from "@/reminders/center/NotificationsHeaderMenu";
import { SettingsHeaderActions } from "@/settings/SettingsHeaderActions";
import { TrainingPlansHeaderActions } from "@/training/plans/history/TrainingPlansHeaderActions";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { type HeaderStyle, ModeHeader } from "@/ui/header/ModeHeader";
import { HelpButton } from "@/ui/help/HelpButton";
import { screenBackground } from "@/ui/theme/palette";
import { useColors, useEffectiveColorScheme } from "@/ui/theme/theme";
import { ScreenStack } from "./ScreenStack";

type ModalHeader = HeaderStyle & { right?: ReactNode };

/** The screens that open over the tabs, with what stands in their headers beside the back button. */
const MODALS: Record<string, ModalHeader | ((params: RouteParams) => ModalHeader)> = {
  settings: { titleKey: "settings.title", right: <SettingsHeaderActions /> },
  auth: { titleKey: "auth.title" },
  account: { titleKey: "account.title" },
  "ai-providers": { titleKey: "settings.aiProviders" },
  verify: { titleKey: "auth.verifyTitle" },
  profile: { titleKey: "profile.title", right: <ProfileHelpButton /> },
  about: { titleKey: "settings.about" },
  "add-entry": getAddEntryHeaderStyle,
  "add-activity": { titleKey: "addActivity.editTitle" },
  "add-weight": ({ id }) => ({ titleKey: id ? "addWeight.editTitle" : "addWeight.title" }),
  "training-plan-new": {
    titleKey: "trainings.new.title",
    right: <HelpButton sheetKey="trainingPlanNew" />,
  },
  "training-plan": { titleKey: "trainings.plan.title" },
  "training-plan-week": { titleKey: "trainings.plan.title" },
  "training-plans": { titleKey: "trainings.history.title", right: <TrainingPlansHeaderActions /> },
  history: { titleKey: "tabs.foodHistory", right: <HistoryHeaderActions /> },
  "food-library": { titleKey: "foodLibrary.title", right: <FoodLibraryHeaderActions /> },
  "daily-target": { titleKey: "dailyTarget.title" },
  "add-dish": getAddDishHeaderStyle,
  "log-dish": { titleKey: "logDish.title" },
  "manage-tags": { titleKey: "mealTags.manageTitle" },
  "entry-detail": { titleKey: "entryDetail.title" },
  "activity-detail": { titleKey: "activityDetail.title" },
  "s/[id]": { titleKey: "shareLink.title" },
  import: { titleKey: "import.title" },
  "diet-analysis": { titleKey: "dietAnalysis.title" },
  "ai-estimate": { titleKey: "aiEstimate.title" },
  notifications: { titleKey: "notifications.pushTopics" },
  reminders: {
    titleKey: "notifications.reminders",
    right: <HelpButton sheetKey="reminders" />,
  },
  "notification-center": {
    titleKey: "notificationCenter.title",
    right: <NotificationsHeaderMenu />,
  },
  "deficit-history": { titleKey: "deficitHistory.title" },
};

/** All screens of the app: the tabs, and what opens over them. */
export function ModalStack() {
  const scheme = useEffectiveColorScheme();
  return (
    <ThemeProvider value={useNavigationTheme()}>
      <StatusBar style={scheme === "dark" ? "light" : "dark"} />
      <ScreenStack screenOptions={{ headerShown: false }}>
        <ScreenStack.Screen name="(tabs)" />
        <ScreenStack.Screen name="seed" options={{ presentation: "fullScreenModal" }} />
        {Object.entries(MODALS).map(([name, modal]) => (
          <ScreenStack.Screen
            key={name}
            name={name}
            options={({ route }) => {
              const { right, ...style } =
                typeof modal === "function" ? modal({ ...route.params }) : modal;
              return {
                presentation: "modal",
                headerShown: true,
                header: () => (
                  <ModeHeader style={style} left={<HeaderBackButton />} right={right} />
                ),
              };
            }}
          />
        ))}
        <ScreenStack.Screen name="scan-barcode" options={{ presentation: "fullScreenModal" }} />
      </ScreenStack>
    </ThemeProvider>
  );
}

/** The colours behind screens, which show until a screen has drawn itself. */
function useNavigationTheme() {
  const scheme = useEffectiveColorScheme();
  const { tabTint } = useColors();
  return useMemo(() => {
    const theme = scheme === "dark" ? DarkTheme : DefaultTheme;
    const colors = { ...theme.colors, primary: tabTint, background: screenBackground(scheme) };
    return { ...theme, colors };
  }, [scheme, tabTint]);
}

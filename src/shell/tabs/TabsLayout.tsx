import { useRouteNode } from "expo-router/build/Route";
import { type BottomTabBarProps, type BottomTabNavigationOptions, Tabs } from "expo-router/js-tabs";
import { PlatformPressable } from "expo-router/react-navigation";
import type { LucideIcon } from "lucide-react-native";
import CalendarClock from "lucide-react-native/icons/calendar-clock";
import ChartLine from "lucide-react-native/icons/chart-line";
import ChefHat from "lucide-react-native/icons/chef-hat";
import Utensils from "lucide-react-native/icons/utensils";
import { useTranslation } from "react-i18next";
import { Text } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { StatsHeader } from "@/body/stats/StatsHeader";
import { DishesHeader } from "@/food/dishes/DishesHeader";
import { TodayHeader } from "@/today/header/TodayHeader";
import { EventsHeader } from "@/training/events/EventsHeader";
import { useColors, useShadows } from "@/ui/theme/theme";
import { findRoute, LoadedRoute } from "../LoadedRoute";
import { AnimatedTabBar } from "./AnimatedTabBar";
import { CenterTabButton } from "./CenterTabButton";
import { TAB_BAR_HEIGHT } from "./useTabBarInset";
import { useTabsDrawnAhead } from "./useTabsDrawnAhead";

/** What of the add button and its shadow rises above the bar, and has to slide away with it. */
const RISE_ABOVE_BAR = 48;

export function TabsLayout() {
  const { t } = useTranslation();
  const node = useRouteNode();
  const colors = useColors();
  const shadows = useShadows();
  const { bottom } = useSafeAreaInsets();
  const drawnAhead = useTabsDrawnAhead();
  const barHeight = TAB_BAR_HEIGHT + bottom;

  return (
    <Tabs
      tabBar={(props: BottomTabBarProps) => (
        <AnimatedTabBar hideDistance={barHeight + RISE_ABOVE_BAR} {...props} />
      )}
      screenLayout={({ route, children }) => (
        <LoadedRoute name={route.name}>{children}</LoadedRoute>
      )}
      screenOptions={({ route }) => ({
        lazy: !drawnAhead.includes(route.name),
        tabBarButton: (props) => (
          // The screen's code comes while the finger is still down.
          <PlatformPressable
            {...props}
            // The label needs the whole width.
            style={[props.style, { paddingHorizontal: 0 }]}
            onPressIn={() => findRoute(node, route.name)?.loadRoute()}
          />
        ),
        tabBarActiveTintColor: colors.tabTint,
        tabBarInactiveTintColor: colors.tabInactive,
        tabBarLabelPosition: "below-icon",
        tabBarLabel: ({ color, children }) => (
          // A fifth of the screen has no room for larger text.
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            maxFontSizeMultiplier={1.1}
            className="text-xs font-medium"
            style={{ color }}
          >
            {children}
          </Text>
        ),
        tabBarStyle: {
          position: "absolute",
          left: 0,
          right: 0,
          bottom: 0,
          height: barHeight,
          paddingTop: 8,
          paddingBottom: bottom,
          borderTopWidth: 0,
          backgroundColor: colors.tabBg,
          ...shadows.raised,
        },
      })}
    >
      <Tabs.Screen
        name="index"
        options={{
          title: t("tabs.today"),
          tabBarIcon: icon(Utensils),
          header: () => <TodayHeader />,
        }}
      />
      <Tabs.Screen
        name="dishes"
        options={{
          title: t("tabs.dishes"),
          tabBarIcon: icon(ChefHat),
          header: () => <DishesHeader />,
        }}
      />
      <Tabs.Screen
        name="add"
        listeners={{ tabPress: (event) => event.preventDefault() }}
        options={{ headerShown: false, tabBarButton: () => <CenterTabButton /> }}
      />
      <Tabs.Screen
        name="events"
        options={{
          title: t("events.title"),
          tabBarIcon: icon(CalendarClock),
          header: () => <EventsHeader />,
        }}
      />
      <Tabs.Screen
        name="stats"
        options={{
          title: t("tabs.stats"),
          tabBarIcon: icon(ChartLine),
          header: () => <StatsHeader />,
        }}
      />
    </Tabs>
  );
}

function icon(Icon: LucideIcon): BottomTabNavigationOptions["tabBarIcon"] {
  return ({ color, size }) => <Icon color={color} size={size} />;
}

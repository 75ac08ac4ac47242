import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";
import { tabContentPadding, useTabBarInset } from "./useTabBarInset";

interface TabScreenBodyProps {
  children?: ReactNode;
  /** Stays in place above the scrolling part. */
  top?: ReactNode;
  /** Whether short content is stretched to the height of the screen. */
  fill?: boolean;
  contentClassName?: string;
  /** The space between the end of the content and the tab bar. */
  bottomExtra?: number;
}

/** The body of a tab's screen, which can be scrolled clear of the tab bar. */
export function TabScreenBody({
  children,
  top,
  fill = false,
  contentClassName = "px-5 pt-3",
  bottomExtra = 32,
}: TabScreenBodyProps) {
  const inset = useTabBarInset();
  return (
    <View className="flex-1 bg-background">
      {top}
      <ScrollView
        className="flex-1"
        contentContainerClassName={`${fill ? "grow" : ""} ${contentClassName}`}
        contentContainerStyle={tabContentPadding(inset, bottomExtra)}
        showsVerticalScrollIndicator={false}
      >
        {children}
      </ScrollView>
    </View>
  );
}

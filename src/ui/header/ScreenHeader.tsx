import { type ReactNode, useState } from "react";
import { Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { NetworkActivityIndicator } from "./NetworkActivityIndicator";
import { useNetworkActivityVisible } from "./useNetworkActivityVisible";

interface ScreenHeaderProps {
  title: string;
  /** What part of the screen's subject is open. */
  detail?: string;
  left?: ReactNode;
  right?: ReactNode;
  titleIcon?: ReactNode;
  /** The bar's colour in place of the screen's. */
  tintColor?: string;
}

export function ScreenHeader({
  title,
  detail,
  left,
  right,
  titleIcon,
  tintColor,
}: ScreenHeaderProps) {
  const { top } = useSafeAreaInsets();
  const isNetworkActive = useNetworkActivityVisible();
  const [actionsWidth, setActionsWidth] = useState(0);
  return (
    <View
      className="border-b border-border bg-background px-2"
      style={[{ paddingTop: top }, tintColor ? { backgroundColor: tintColor } : null]}
    >
      <View className="min-h-[52px] flex-row items-center">
        {/* Both sides take the same room: a title that fits there stands in the middle. This one
            always has some for the spinner, so that the title stays where it is. */}
        <View className="min-w-[56px] flex-1 basis-0 items-start">{left}</View>
        <View className="shrink flex-row items-center justify-center gap-2">
          <NetworkActivityIndicator visible={isNetworkActive} />
          {titleIcon && <View>{titleIcon}</View>}
          <Text
            accessibilityRole="header"
            numberOfLines={detail ? 2 : 1}
            adjustsFontSizeToFit
            minimumFontScale={0.7}
            className="shrink text-center text-lg font-semibold text-foreground"
          >
            {title}
            {detail && <Text className="text-[13px] font-normal text-muted">{` · ${detail}`}</Text>}
          </Text>
        </View>
        <View className="flex-1 basis-0 flex-row justify-end" style={{ minWidth: actionsWidth }}>
          <View
            className="min-w-[40px] shrink-0 items-end"
            onLayout={({ nativeEvent }) => setActionsWidth(nativeEvent.layout.width)}
          >
            {right}
          </View>
        </View>
      </View>
    </View>
  );
}

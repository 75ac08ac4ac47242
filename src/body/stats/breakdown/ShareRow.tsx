import type { ReactNode } from "react";
import { Text, View } from "react-native";
import { bgColor } from "../colorStyles";
import { useNumberFormats } from "../useNumberFormats";

interface ShareRowProps {
  name: string;
  /** How often it was logged. */
  count: number;
  kcal: number;
  /** How much of the bar is filled, from 0 to 1. */
  share: number;
  color: string;
  /** Stands at the end of the line. */
  children?: ReactNode;
}

/** What something has given in energy, over a thin bar. */
export function ShareRow({ name, count, kcal, share, color, children }: ShareRowProps) {
  const { plain } = useNumberFormats();
  return (
    <View>
      <View className="flex-row items-center gap-3">
        <Text numberOfLines={1} className="flex-1 text-sm text-foreground">
          {name}
        </Text>
        <Text className="text-xs text-muted">{`${plain(count)}×`}</Text>
        <Text className="min-w-12 text-right text-sm font-semibold text-foreground">
          {plain(kcal)}
        </Text>
        {children}
      </View>
      <View className="mt-1.5 h-1 overflow-hidden rounded-full bg-border">
        <View className="h-1 rounded-full" style={[bgColor(color), { width: `${share * 100}%` }]} />
      </View>
    </View>
  );
}

import { View } from "react-native";
import { bgColor } from "../colorStyles";

/** A thin bar, filled up to `share` of it. */
export function ShareBar({ share, color }: { share: number; color: string }) {
  return (
    <View className="mt-1.5 h-1 overflow-hidden rounded-full bg-border">
      <View className="h-1 rounded-full" style={[bgColor(color), { width: `${share * 100}%` }]} />
    </View>
  );
}

import { Text, View } from "react-native";
import { textColor } from "./colorStyles";

interface StatItemProps {
  value: string;
  label: string;
  /** Of the value, in place of the text's own. */
  color?: string;
  /** Follows the value. */
  suffix?: string;
}

export function StatItem({ value, label, color, suffix = "" }: StatItemProps) {
  return (
    <View accessible className="flex-1 items-center gap-0.5">
      <Text className="text-center text-lg font-bold text-foreground" style={textColor(color)}>
        {`${value}${suffix}`}
      </Text>
      <Text className="text-center text-xs text-muted">{label}</Text>
    </View>
  );
}

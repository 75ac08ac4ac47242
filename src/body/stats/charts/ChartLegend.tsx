import { Text, View } from "react-native";
import { bgColor } from "../colorStyles";

export interface LegendItem {
  label: string;
  color: string;
  /** Stands for a line, not for bars or points. */
  dashed?: boolean;
}

interface ChartLegendProps {
  items: readonly LegendItem[];
  className?: string;
}

export function ChartLegend({ items, className = "mt-2" }: ChartLegendProps) {
  return (
    <View className={`flex-row flex-wrap justify-center gap-x-4 gap-y-1 ${className}`}>
      {items.map(({ label, color, dashed }) => (
        <View key={label} className="flex-row items-center gap-1.5">
          <View
            className={`rounded-full ${dashed ? "h-0.5 w-3" : "h-2 w-2"}`}
            style={bgColor(color)}
          />
          <Text className="text-xs text-muted">{label}</Text>
        </View>
      ))}
    </View>
  );
}

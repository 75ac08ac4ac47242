import { type StyleProp, View, type ViewStyle } from "react-native";
import { useColors } from "./theme";

interface DividerProps {
  orientation?: "horizontal" | "vertical";
  className?: string;
  style?: StyleProp<ViewStyle>;
}

export function Divider({ orientation = "horizontal", className, style }: DividerProps) {
  const { divider } = useColors();
  const shape: ViewStyle =
    orientation === "horizontal" ? { height: 1 } : { width: 1, alignSelf: "stretch" };
  return <View className={className} style={[{ backgroundColor: divider }, shape, style]} />;
}

import { type StyleProp, View, type ViewStyle } from "react-native";

interface DividerProps {
  orientation?: "horizontal" | "vertical";
  className?: string;
  style?: StyleProp<ViewStyle>;
}

const SHAPES = { horizontal: "h-px", vertical: "w-px self-stretch" };

export function Divider({ orientation = "horizontal", className = "", style }: DividerProps) {
  return <View className={`bg-border ${SHAPES[orientation]} ${className}`} style={style} />;
}

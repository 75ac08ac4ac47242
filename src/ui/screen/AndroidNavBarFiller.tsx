import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useColors } from "@/ui/theme/theme";

/** Paints the strip under the system's navigation bar. The root holds one, above everything. */
export function AndroidNavBarFiller() {
  const { bg } = useColors();
  const { bottom } = useSafeAreaInsets();
  if (bottom === 0) return null;
  return (
    <View
      pointerEvents="none"
      className="absolute inset-x-0 bottom-0"
      style={{ height: bottom, backgroundColor: bg }}
    />
  );
}

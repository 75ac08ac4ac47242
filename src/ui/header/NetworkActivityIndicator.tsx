import { ActivityIndicator, View } from "react-native";
import { useColors } from "@/ui/theme/theme";

/** A small spinner just left of its container. */
export function NetworkActivityIndicator({ visible }: { visible: boolean }) {
  const { tabTint } = useColors();
  if (!visible) return null;
  return (
    <View
      aria-hidden
      pointerEvents="none"
      className="absolute inset-y-0 right-full justify-center pr-2"
    >
      <ActivityIndicator size="small" color={tabTint} />
    </View>
  );
}

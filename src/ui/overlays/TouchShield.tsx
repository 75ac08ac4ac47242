import { View } from "react-native";
import { useDebouncedValue } from "@/ui/useDebouncedValue";

/** By then a double tap is over. */
export const DOUBLE_TAP_MS = 300;

/** Takes all touches of what lies behind it. */
export function TouchShield() {
  // On the phone, gestures reach through a view without any colour.
  return <View className="absolute inset-0" style={{ backgroundColor: "#00000001" }} />;
}

/**
 * Lies over everything for a moment after each change of `scene`: the second tap of a double tap
 * would hit what the first one has brought under the finger.
 */
export function DoubleTapShield({ scene }: { scene: string }) {
  const isNew = useDebouncedValue(scene, DOUBLE_TAP_MS) !== scene;
  return isNew && <TouchShield />;
}

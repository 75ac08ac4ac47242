import { View } from "react-native";

const DOT_SIZE = 8;

/** With `overlay` it sits on the top right corner of its parent. */
export function UnreadDot({ overlay = false }: { overlay?: boolean }) {
  return (
    <View
      pointerEvents="none"
      className={`rounded-full bg-tint ${overlay ? "absolute -right-px -top-px" : ""}`}
      style={{ width: DOT_SIZE, height: DOT_SIZE }}
    />
  );
}

import type { ReactNode } from "react";
import { View } from "react-native";

export function HeaderActionsRow({ children }: { children: ReactNode }) {
  return <View className="flex-row items-center gap-2">{children}</View>;
}

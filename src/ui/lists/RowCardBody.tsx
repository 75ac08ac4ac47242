import ChevronRight from "lucide-react-native/icons/chevron-right";
import type { ReactNode } from "react";
import { View } from "react-native";
import { useColors } from "@/ui/theme/theme";

export interface RowCardBodyProps {
  leading?: ReactNode;
  chevron?: boolean;
  children?: ReactNode;
}

export function RowCardBody({ leading, chevron = false, children }: RowCardBodyProps) {
  const { sub } = useColors();
  return (
    <View className="flex-row items-center gap-3">
      {leading}
      <View className="flex-1 justify-center gap-0.5">{children}</View>
      {chevron && <ChevronRight size={18} color={sub} />}
    </View>
  );
}

import ChevronRight from "lucide-react-native/icons/chevron-right";
import { Pressable, Text, View } from "react-native";
import { useColors } from "@/ui/theme/theme";
import { RowTitle } from "./RowTitle";

interface ValueRowProps {
  label: string;
  value?: string;
  subtitle?: string;
  onPress: () => void;
}

/** A row of a `RowGroup` that opens something. */
export function ValueRow({ label, value, subtitle, onPress }: ValueRowProps) {
  const { sub } = useColors();
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      className="min-h-12 flex-row items-center gap-3 p-4 active:opacity-70"
    >
      {/* What doesn't fit beside the label stands under it. */}
      <View className="flex-1 flex-row flex-wrap items-center justify-between gap-x-3 gap-y-0.5">
        <View className="max-w-full">
          <RowTitle title={label} subtitle={subtitle} />
        </View>
        {value ? (
          <Text numberOfLines={1} className="ml-auto max-w-full text-sm text-muted">
            {value}
          </Text>
        ) : null}
      </View>
      <ChevronRight size={18} color={sub} />
    </Pressable>
  );
}

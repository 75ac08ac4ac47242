import { StyleSheet, Text, View } from "react-native";
import { useColors } from "./theme";

export function LabeledDivider({ label }: { label: string }) {
  const { divider, sub } = useColors();
  const rule = (
    <View
      className="flex-1"
      style={{ height: StyleSheet.hairlineWidth, backgroundColor: divider }}
    />
  );
  return (
    <View className="flex-row items-center gap-2.5 py-2.5">
      {rule}
      <Text className="text-xs font-semibold" style={{ color: sub }}>
        {label}
      </Text>
      {rule}
    </View>
  );
}

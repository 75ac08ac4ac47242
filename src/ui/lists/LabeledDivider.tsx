import { StyleSheet, Text, View } from "react-native";

export function LabeledDivider({ label }: { label: string }) {
  const rule = (
    <View className="min-w-3 flex-1 bg-border" style={{ height: StyleSheet.hairlineWidth }} />
  );
  return (
    <View className="flex-row items-center gap-2.5 py-2.5">
      {rule}
      <Text className="shrink text-center text-xs font-semibold text-muted">{label}</Text>
      {rule}
    </View>
  );
}

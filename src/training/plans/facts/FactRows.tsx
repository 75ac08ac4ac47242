import { Text, View } from "react-native";
import type { Fact } from "@/training/FactList";
import { Card } from "@/ui/lists/Card";

/** A card of the facts that are known. A value may have several lines. */
export function FactRows({ rows }: { rows: readonly Fact[] }) {
  return (
    <Card className="gap-2.5">
      {rows.map(([label, value]) =>
        value ? (
          <View key={label} accessible className="flex-row items-baseline justify-between gap-4">
            <Text className="max-w-[50%] text-xs text-muted">{label}</Text>
            <Text className="flex-1 text-right text-sm leading-5 text-foreground">{value}</Text>
          </View>
        ) : null,
      )}
    </Card>
  );
}

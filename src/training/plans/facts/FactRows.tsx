import { Text, View } from "react-native";
import { Card } from "@/ui/lists/Card";

export interface FactRow {
  label: string;
  /** May have several lines. */
  value: string;
}

/** A card of labels and their values. */
export function FactRows({ rows }: { rows: readonly FactRow[] }) {
  return (
    <Card className="gap-2.5">
      {rows.map(({ label, value }) => (
        <View key={label} accessible className="flex-row items-baseline justify-between gap-4">
          <Text className="max-w-[50%] text-xs text-muted">{label}</Text>
          <Text className="flex-1 text-right text-sm leading-5 text-foreground">{value}</Text>
        </View>
      ))}
    </Card>
  );
}

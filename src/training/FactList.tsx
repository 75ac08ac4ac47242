import { View } from "react-native";
import { DetailRow } from "@/ui/lists/DetailRow";

/** A label and its value. */
export type Fact = readonly [string, string | number | false | null | undefined];

/** Shows the facts that are known. */
export function FactList({ facts }: { facts: readonly Fact[] }) {
  return (
    <View>
      {facts.map(([label, value]) =>
        value ? <DetailRow key={label} label={label} value={String(value)} /> : null,
      )}
    </View>
  );
}

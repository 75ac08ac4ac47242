import { Text, View } from "react-native";
import { Divider } from "@/ui/lists/Divider";
import { textColor } from "./colorStyles";

interface KeyValueRowProps {
  label: string;
  value: string;
  /** Of the value, in place of the text's own. */
  color?: string;
  /** Every other row has a line above it. */
  first?: boolean;
}

export function KeyValueRow({ label, value, color, first = false }: KeyValueRowProps) {
  return (
    <>
      {!first && <Divider />}
      <View accessible className="flex-row items-baseline justify-between gap-4 py-2.5">
        <Text className="flex-1 text-sm text-muted">{label}</Text>
        <Text
          className="max-w-[60%] text-right text-sm font-bold text-foreground"
          style={textColor(color)}
        >
          {value}
        </Text>
      </View>
    </>
  );
}

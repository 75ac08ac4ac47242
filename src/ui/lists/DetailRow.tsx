import { Text, View } from "react-native";
import { Divider } from "./Divider";

interface DetailRowProps {
  label: string;
  value: string;
}

/** One fact in a list of details, with the line under it. */
export function DetailRow({ label, value }: DetailRowProps) {
  return (
    <>
      <View accessible className="flex-row items-baseline justify-between gap-4 py-2.5">
        <Text className="flex-1 text-sm text-muted">{label}</Text>
        <Text className="max-w-[60%] text-right text-sm font-semibold text-foreground">
          {value}
        </Text>
      </View>
      <Divider />
    </>
  );
}

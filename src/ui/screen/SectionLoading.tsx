import { ActivityIndicator, View } from "react-native";
import { useColors } from "@/ui/theme/theme";

/** Stands in the place of a section that is still loading. */
export function SectionLoading({ testID }: { testID?: string }) {
  const { tabTint } = useColors();
  return (
    <View testID={testID} className="items-start py-1">
      <ActivityIndicator size="small" color={tabTint} />
    </View>
  );
}

import { Text, View } from "react-native";
import { MutedText } from "@/ui/MutedText";

/** Says what a step of setting up the authenticator app is about. */
export function StepHeading({ title, text }: { title: string; text: string }) {
  return (
    <View className="gap-1">
      <Text
        accessibilityRole="header"
        className="text-[15px] font-semibold leading-5 text-foreground"
      >
        {title}
      </Text>
      <MutedText size="small">{text}</MutedText>
    </View>
  );
}

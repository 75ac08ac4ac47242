import { Text, View } from "react-native";
import { MutedText } from "@/ui/MutedText";

interface ImportIntroProps {
  title: string;
  text: string;
}

/** What a view of the import screen begins with. */
export function ImportIntro({ title, text }: ImportIntroProps) {
  return (
    <View className="gap-2">
      <Text accessibilityRole="header" className="text-xl font-bold text-foreground">
        {title}
      </Text>
      <MutedText>{text}</MutedText>
    </View>
  );
}

import { Text, View } from "react-native";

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
      <Text className="text-sm leading-5 text-muted">{text}</Text>
    </View>
  );
}

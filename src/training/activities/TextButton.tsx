import { Pressable, Text } from "react-native";

/** A sentence that says what a press on it does. */
export function TextButton({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={14}
      onPress={onPress}
      className="active:opacity-60"
    >
      <Text className="text-sm leading-5 text-muted">{text}</Text>
    </Pressable>
  );
}

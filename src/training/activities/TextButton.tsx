import { Pressable } from "react-native";
import { MutedText } from "@/ui/MutedText";

/** A sentence that says what a press on it does. */
export function TextButton({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={14}
      onPress={onPress}
      className="active:opacity-60"
    >
      <MutedText>{text}</MutedText>
    </Pressable>
  );
}

import { Pressable, Text, View } from "react-native";

interface PickerFieldProps {
  label?: string;
  /** What is chosen, or a placeholder while nothing is. */
  text?: string;
  isEmpty?: boolean;
  /** Lets the user choose. */
  onPress: () => void;
  className?: string;
}

/** A form field whose value is chosen in a dialog and not typed. */
export function PickerField({
  label,
  text,
  isEmpty = false,
  onPress,
  className = "",
}: PickerFieldProps) {
  return (
    <View>
      {label ? (
        // The button says it, too.
        <Text aria-hidden className="mb-1.5 text-[13px] text-muted">
          {label}
        </Text>
      ) : null}
      <Pressable
        role="button"
        aria-label={[label, text].filter(Boolean).join(", ")}
        onPress={onPress}
        className={`min-h-[50px] rounded-card border border-input-border bg-input-bg p-3 active:opacity-70 ${className}`}
      >
        <Text className={`text-[17px] leading-6 ${isEmpty ? "text-muted" : "text-input-text"}`}>
          {text}
        </Text>
      </Pressable>
    </View>
  );
}

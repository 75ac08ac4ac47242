import type { ReactNode } from "react";
import { Text, View } from "react-native";

interface FooterNotesProps {
  /** Stands before the others. */
  children?: ReactNode;
  /** Why the last week could not be written. */
  retryMessage: string | null;
  /** What the last week had to leave out. */
  notice: readonly string[];
}

/** What stands above the buttons of a plan's screen. */
export function FooterNotes({ children, retryMessage, notice }: FooterNotesProps) {
  if (!children && !retryMessage && notice.length === 0) return null;
  return (
    <View className="gap-2 pb-3">
      {children}
      {retryMessage && (
        <Text accessibilityRole="alert" className="text-[13px] leading-[18px] text-error">
          {retryMessage}
        </Text>
      )}
      {notice.map((text) => (
        <Text key={text} className="text-[13px] leading-[18px] text-muted">
          {text}
        </Text>
      ))}
    </View>
  );
}

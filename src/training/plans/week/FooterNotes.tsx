import { Children, type ReactNode } from "react";
import { ScrollView, Text, useWindowDimensions } from "react-native";
import { ErrorText } from "@/ui/ErrorText";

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
  const { height } = useWindowDimensions();
  // What doesn't apply is among the children, too, as `false` or null.
  const count = Children.toArray([children, retryMessage, ...notice]).length;
  if (count === 0) return null;
  return (
    <ScrollView
      className="mb-3 grow-0"
      contentContainerClassName="gap-2"
      // What an AI service says of a failure can be long.
      style={{ maxHeight: height * MAX_HEIGHT_SHARE }}
    >
      {children}
      {retryMessage && <ErrorText>{retryMessage}</ErrorText>}
      {notice.map((text) => (
        <Text key={text} className="text-[13px] leading-[18px] text-muted">
          {text}
        </Text>
      ))}
    </ScrollView>
  );
}

const MAX_HEIGHT_SHARE = 0.4;

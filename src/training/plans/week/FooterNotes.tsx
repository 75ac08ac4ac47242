import { ScrollView, useWindowDimensions } from "react-native";
import { ErrorText } from "@/ui/ErrorText";
import { MutedText } from "@/ui/MutedText";

interface FooterNotesProps {
  /** Why the last week could not be written. */
  retryMessage: string | null;
  /** What the last week had to leave out. */
  notice: readonly string[];
}

/** What came of the last run, above the buttons of a plan's screen. */
export function FooterNotes({ retryMessage, notice }: FooterNotesProps) {
  const { height } = useWindowDimensions();
  if (!retryMessage && notice.length === 0) return null;
  return (
    <ScrollView
      className="mb-3 grow-0"
      contentContainerClassName="gap-2"
      // What an AI service says of a failure can be long.
      style={{ maxHeight: height * MAX_HEIGHT_SHARE }}
    >
      {retryMessage && <ErrorText>{retryMessage}</ErrorText>}
      {notice.map((text) => (
        <MutedText key={text} size="small">
          {text}
        </MutedText>
      ))}
    </ScrollView>
  );
}

const MAX_HEIGHT_SHARE = 0.25;

/*
 * Shows the note on a session under a heading, in one of four states: loading, failed, no note
 * yet, or a preview of the note. The caller holds the note and its status, and a press goes back
 * to it through `onRetry` after a failure and through `onPress` otherwise.
 */
import { useTranslation } from "react-i18next";
import { Pressable, Text, View } from "react-native";
import { AiAnswerCard } from "@/ai/answers/AiAnswerCard";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { SectionLoading } from "@/ui/screen/SectionLoading";

interface SessionNoteSectionProps {
  /**
   * Null means that there is no note, which counts only once the status is "ready".
   */
  note: string | null;
  status: "loading" | "error" | "ready";
  /** Opens the note, or the form for a first one. */
  onPress: () => void;
  onRetry: () => void;
}

export function SessionNoteSection(props: SessionNoteSectionProps) {
  const { t } = useTranslation();
  return (
    <View>
      <SectionHeader label={t("trainingAnalysis.noteLabel")} />
      <Content {...props} />
    </View>
  );
}

function Content({ note, status, onPress, onRetry }: SessionNoteSectionProps) {
  const { t } = useTranslation();
  // The status is tested before the note, so a note that is null during loading is not taken for a
  // missing one.
  if (status === "loading") return <SectionLoading />;
  if (status === "error") {
    return <TextButton text={t("trainingAnalysis.noteLoadError")} onPress={onRetry} />;
  }
  if (note === null) return <TextButton text={t("trainingAnalysis.noteEmpty")} onPress={onPress} />;
  return (
    <AiAnswerCard accessibilityLabel={t("trainingAnalysis.noteOpen")} onPress={onPress}>
      <Text numberOfLines={4} className="text-sm leading-5 text-foreground">
        {note}
      </Text>
    </AiAnswerCard>
  );
}

/** A sentence that says what a press on it does. */
export function TextButton({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={8}
      onPress={onPress}
      className="min-h-8 justify-center active:opacity-60"
    >
      <Text className="text-sm leading-5 text-muted">{text}</Text>
    </Pressable>
  );
}

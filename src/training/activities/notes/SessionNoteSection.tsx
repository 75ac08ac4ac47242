import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { AiAnswerCard } from "@/ai/answers/AiAnswerCard";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { SectionLoading } from "@/ui/screen/SectionLoading";
import { TextButton } from "../TextButton";

interface SessionNoteSectionProps {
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

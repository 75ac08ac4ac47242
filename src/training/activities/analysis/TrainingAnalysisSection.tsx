/*
 * Shows a preview of an activity's stored analysis under a heading, or what stands in its place: a
 * loading state, a retry after a failed read, or a line for when there is none. The analysis state
 * comes from the caller.
 */
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { AiAnswerCard } from "@/ai/answers/AiAnswerCard";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MutedText } from "@/ui/MutedText";
import { SectionLoading } from "@/ui/screen/SectionLoading";
import { TextButton } from "../TextButton";
import type { TrainingAnalysis } from "./useTrainingAnalysis";
import { withoutMarkdown } from "./withoutMarkdown";

interface TrainingAnalysisSectionProps {
  analysis: TrainingAnalysis;
  /** Opens the stored analysis. */
  onPress: () => void;
}

export function TrainingAnalysisSection(props: TrainingAnalysisSectionProps) {
  const { t } = useTranslation();
  return (
    <View>
      <SectionHeader label={t("trainingAnalysis.sectionTitle")} />
      <Content {...props} />
    </View>
  );
}

function Content({ analysis, onPress }: TrainingAnalysisSectionProps) {
  const { t } = useTranslation();
  const { stored, isLoading, isError, refetch } = analysis;
  if (isLoading) return <SectionLoading />;
  // Tested before the error, so an analysis already at hand stays on show when a later read fails.
  if (stored) {
    // Blank lines are folded, so that the four lines of the preview are not spent on gaps:
    // "a\n\nb" becomes "a\nb".
    return (
      <AiAnswerCard accessibilityLabel={t("dietAnalysis.answerOpen")} onPress={onPress}>
        <Text numberOfLines={4} className="text-sm leading-5 text-foreground">
          {withoutMarkdown(stored.text).replace(/\n\s*\n/g, "\n")}
        </Text>
      </AiAnswerCard>
    );
  }
  if (isError) return <TextButton text={t("trainingAnalysis.loadError")} onPress={refetch} />;
  return <MutedText>{t("trainingAnalysis.noComment")}</MutedText>;
}

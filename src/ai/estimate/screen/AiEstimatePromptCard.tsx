import Pencil from "lucide-react-native/icons/pencil";
import { useTranslation } from "react-i18next";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/lists/Card";
import { MutedText } from "@/ui/MutedText";
import { useColors } from "@/ui/theme/theme";

interface AiEstimatePromptCardProps {
  prompt: string;
  /** How many foods of the library went along. */
  libraryCount?: number;
  onEditPrompt?: () => void;
}

/** Shows what an AI provider was asked. */
export function AiEstimatePromptCard({
  prompt,
  libraryCount = 0,
  onEditPrompt,
}: AiEstimatePromptCardProps) {
  const { t } = useTranslation();
  const { tabTint } = useColors();
  return (
    <Card className="gap-3">
      <MutedText size="small">{prompt}</MutedText>
      {libraryCount > 0 && (
        <MutedText size="small">{t("aiEstimate.libraryCount", { count: libraryCount })}</MutedText>
      )}
      {onEditPrompt && (
        <Button
          size="sm"
          variant="secondary"
          label={t("aiEstimate.editPrompt")}
          icon={<Pencil size={14} color={tabTint} />}
          onPress={onEditPrompt}
        />
      )}
    </Card>
  );
}

import Share2 from "lucide-react-native/icons/share-2";
import { useMemo } from "react";
import { useTranslation } from "react-i18next";
import { Button } from "@/ui/Button";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { useColors } from "@/ui/theme/theme";
import { useHeld } from "@/ui/useHeld";
import { Markdown } from "./Markdown";
import { markdownStyles } from "./markdownStyles";

interface AiAnswerSheetProps {
  visible: boolean;
  title: string;
  /** Markdown. May go as soon as the sheet closes. */
  answer: string | null;
  onClose: () => void;
  onShare: () => void;
  /** Called once the sheet is there, so that something else can open over it. */
  onShow?: () => void;
}

export function AiAnswerSheet({ answer, onShare, ...sheet }: AiAnswerSheetProps) {
  const { t } = useTranslation();
  const { text, sub, cardAlt, tabTint } = useColors();
  const styles = useMemo(() => markdownStyles(text, sub, cardAlt), [text, sub, cardAlt]);
  const shown = useHeld(answer, !sheet.visible);
  return (
    <BottomSheet
      {...sheet}
      footer={
        <Button
          size="sm"
          variant="secondary"
          label={t("dietAnalysis.shareAnswer")}
          icon={<Share2 size={16} color={tabTint} />}
          onPress={onShare}
        />
      }
    >
      {shown !== null && <Markdown text={shown} styles={styles} />}
    </BottomSheet>
  );
}

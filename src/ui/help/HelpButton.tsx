import CircleQuestionMark from "lucide-react-native/icons/circle-question-mark";
import { useTranslation } from "react-i18next";
import { HeaderIconButton } from "@/ui/header/HeaderIconButton";
import { useColors } from "@/ui/theme/theme";
import { type HelpSheetKey, useHelpSheetStore } from "./helpSheets";

interface HelpButtonProps {
  /** The help sheet to open. */
  sheetKey?: HelpSheetKey;
  /** Runs in place of opening a sheet. */
  onPress?: () => void;
  size?: number;
  compact?: boolean;
}

export function HelpButton({ sheetKey, onPress, size = 22, compact }: HelpButtonProps) {
  const { t } = useTranslation();
  const { sub } = useColors();
  const open = () => {
    if (onPress) onPress();
    else if (sheetKey) useHelpSheetStore.getState().open(sheetKey);
  };
  return (
    <HeaderIconButton
      icon={<CircleQuestionMark size={size} color={sub} />}
      onPress={open}
      accessibilityLabel={t("common.help")}
      compact={compact}
    />
  );
}

import { router } from "expo-router";
import ChevronLeft from "lucide-react-native/icons/chevron-left";
import { useTranslation } from "react-i18next";
import { Pressable } from "react-native";
import { useColors } from "@/ui/theme/theme";

interface HeaderBackButtonProps {
  /** Goes back one screen without it. */
  onPress?: () => void;
  /** For a form that is being saved. */
  disabled?: boolean;
}

export function HeaderBackButton({
  onPress = () => router.back(),
  disabled,
}: HeaderBackButtonProps) {
  const { t } = useTranslation();
  const { text } = useColors();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t("common.back")}
      // The screen ends 8 left of it.
      hitSlop={{ top: 12, bottom: 12, left: 8, right: 16 }}
      onPress={onPress}
      disabled={disabled}
      className="active:opacity-60"
    >
      <ChevronLeft size={24} strokeWidth={2} color={text} />
    </Pressable>
  );
}

import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { Pressable, Text } from "react-native";

interface CancelLinkProps {
  /** Goes back without it. */
  onPress?: () => void;
  className?: string;
}

export function CancelLink({ onPress = () => router.back(), className = "" }: CancelLinkProps) {
  const { t } = useTranslation();
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      className={`min-h-12 items-center justify-center active:opacity-60 ${className}`}
    >
      <Text className="text-[15px] text-muted">{t("common.cancel")}</Text>
    </Pressable>
  );
}

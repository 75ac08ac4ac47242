import X from "lucide-react-native/icons/x";
import { useTranslation } from "react-i18next";
import { HeaderIconButton } from "@/ui/header/HeaderIconButton";
import { useColors } from "@/ui/theme/theme";

/** Empties the text field that it stands beside. */
export function ClearButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { sub } = useColors();
  return (
    <HeaderIconButton
      compact
      icon={<X size={20} color={sub} />}
      accessibilityLabel={t("common.clear")}
      onPress={onPress}
    />
  );
}

import { router } from "expo-router";
import ClipboardList from "lucide-react-native/icons/clipboard-list";
import { useTranslation } from "react-i18next";
import { HeaderMenu } from "@/ui/header/HeaderMenu";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { useColors } from "@/ui/theme/theme";

export function StatsHeader() {
  const { t } = useTranslation();
  const { sub } = useColors();
  const dietAnalysis = {
    label: t("dietAnalysis.menuItem"),
    icon: <ClipboardList size={18} color={sub} />,
    onPress: () => router.push("/diet-analysis"),
  };
  return (
    <ScreenHeader
      title={t("tabs.stats")}
      right={<HeaderMenu showProfile extraItems={[dietAnalysis]} />}
    />
  );
}

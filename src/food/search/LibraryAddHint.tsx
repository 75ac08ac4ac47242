import Info from "lucide-react-native/icons/info";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { Card } from "@/ui/lists/Card";
import { MutedText } from "@/ui/MutedText";
import { useColors } from "@/ui/theme/theme";

/** How a product gets into the library. */
export function LibraryAddHint({ className = "" }: { className?: string }) {
  const { t } = useTranslation();
  const { info } = useColors();
  return (
    <Card variant="alt" elevated={false} className={`flex-row gap-3 ${className}`}>
      <Info size={20} color={info} />
      <View className="flex-1 gap-1">
        <Text className="text-sm font-semibold leading-5 text-foreground">
          {t("addEntry.libraryHintTitle")}
        </Text>
        <MutedText size="small">{t("addEntry.libraryHintBody")}</MutedText>
      </View>
    </Card>
  );
}

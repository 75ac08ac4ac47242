import ExternalLink from "lucide-react-native/icons/external-link";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { links } from "@/platform/links";
import { Button } from "@/ui/Button";
import { useColors } from "@/ui/theme/theme";

/** Where values of the built-in foods and of scanned products come from, as their licence demands. */
export function SystemFoodsSource() {
  const { t } = useTranslation();
  const { tabTint } = useColors();
  return (
    <View className="flex-row flex-wrap items-center gap-x-3 gap-y-2">
      <Text className="shrink grow basis-44 text-xs text-muted">
        {t("foodLibrary.systemSource")}
      </Text>
      <Button
        size="sm"
        variant="secondary"
        label={t("foodLibrary.openFoodFacts")}
        icon={<ExternalLink size={14} color={tabTint} />}
        iconPosition="right"
        accessibilityRole="link"
        onPress={() => links.open("https://world.openfoodfacts.org")}
      />
    </View>
  );
}

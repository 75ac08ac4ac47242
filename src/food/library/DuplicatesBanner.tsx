import ChevronRight from "lucide-react-native/icons/chevron-right";
import TriangleAlert from "lucide-react-native/icons/triangle-alert";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { PressableCard } from "@/ui/lists/PressableCard";
import { getBannerVariantStyle } from "@/ui/theme/bannerColors";
import { useColors } from "@/ui/theme/theme";

interface DuplicatesBannerProps {
  count: number;
  onPress: () => void;
}

/** Says how many foods share their barcode with another one. */
export function DuplicatesBanner({ count, onPress }: DuplicatesBannerProps) {
  const { t } = useTranslation();
  const { bg, accent, text } = getBannerVariantStyle("warning", useColors());
  return (
    <PressableCard
      padding="sm"
      elevated={false}
      onPress={onPress}
      style={{ backgroundColor: bg, borderWidth: 1, borderColor: accent }}
    >
      <View className="flex-row items-center gap-2.5">
        <TriangleAlert size={18} color={text} />
        <Text className="flex-1 text-[13px] font-medium leading-[18px]" style={{ color: text }}>
          {t("foodLibrary.duplicates.bannerText", { count })}
        </Text>
        <ChevronRight size={18} color={text} />
      </View>
    </PressableCard>
  );
}

import TriangleAlert from "lucide-react-native/icons/triangle-alert";
import X from "lucide-react-native/icons/x";
import { useTranslation } from "react-i18next";
import { Pressable, Text, View } from "react-native";
import { Card } from "@/ui/lists/Card";
import { useColors } from "@/ui/theme/theme";

interface ScanDataNoticeProps {
  visible: boolean;
  /** Without it the notice cannot be dismissed. */
  onDismiss?: () => void;
  /** By default that the data of a product may be wrong. */
  message?: string;
}

export function ScanDataNotice({ visible, onDismiss, message }: ScanDataNoticeProps) {
  const { t } = useTranslation();
  const { warning } = useColors();
  if (!visible) return null;
  return (
    <Card elevated={false} padding="sm">
      <View className="flex-row items-center gap-2.5">
        <TriangleAlert size={18} color={warning} />
        <Text className="flex-1 text-[13px] leading-[18px] text-warning">
          {message ?? t("foodLookup.checkScannedData")}
        </Text>
        {onDismiss && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={t("foodLookup.dismiss")}
            hitSlop={14}
            onPress={onDismiss}
          >
            <X size={18} color={warning} />
          </Pressable>
        )}
      </View>
    </Card>
  );
}

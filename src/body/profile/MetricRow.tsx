import Info from "lucide-react-native/icons/info";
import Pencil from "lucide-react-native/icons/pencil";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { HeaderIconButton } from "@/ui/header/HeaderIconButton";
import { RowTitle } from "@/ui/lists/RowTitle";
import { useColors } from "@/ui/theme/theme";

interface MetricRowProps {
  label: string;
  value: string;
  subtitle?: string;
  /** Shows a button that explains the value. */
  onInfo?: () => void;
  /** Shows a button that changes the value. */
  onEdit?: () => void;
}

/** One figure with what it means. It fills the width of a `RowGroup`. */
export function MetricRow({ label, value, subtitle, onInfo, onEdit }: MetricRowProps) {
  const { t } = useTranslation();
  const { sub } = useColors();
  return (
    <View
      className={`min-h-14 flex-row items-center gap-2 py-2.5 pl-4 ${onEdit || onInfo ? "pr-2" : "pr-4"}`}
    >
      {/* Letters may be so large that the value needs a line of its own. */}
      <View accessible className="flex-1 flex-row flex-wrap items-center gap-x-2">
        <View className="shrink grow basis-24">
          <RowTitle title={label} subtitle={subtitle} />
        </View>
        <Text className="ml-auto text-right text-[15px] font-semibold text-foreground">
          {value}
        </Text>
      </View>
      {(onEdit || onInfo) && (
        <View className="flex-row">
          {onEdit ? (
            <HeaderIconButton
              compact
              icon={<Pencil size={18} color={sub} />}
              accessibilityLabel={`${t("common.edit")}: ${label}`}
              onPress={onEdit}
            />
          ) : (
            // The values stand under each other, whether they can be changed or not.
            <View className="w-9" />
          )}
          {onInfo && (
            <HeaderIconButton
              compact
              icon={<Info size={18} color={sub} />}
              accessibilityLabel={`${t("common.help")}: ${label}`}
              onPress={onInfo}
            />
          )}
        </View>
      )}
    </View>
  );
}

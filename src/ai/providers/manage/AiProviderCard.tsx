import Pencil from "lucide-react-native/icons/pencil";
import Star from "lucide-react-native/icons/star";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { AiProvider } from "@/db/tables/aiProviders";
import { RowCard } from "@/ui/lists/RowCard";
import { type SwipeAction, SwipeableRow } from "@/ui/lists/SwipeableRow";
import { TagBadge } from "@/ui/lists/TagBadge";
import { MutedText } from "@/ui/MutedText";
import { useColors } from "@/ui/theme/theme";
import { fmtFullDateInSentence, localDateOf, toLocale } from "@/values/dates";

interface AiProviderCardProps {
  provider: AiProvider;
  onEdit: () => void;
  onDelete: () => void;
  onSetDefault: () => void;
}

export function AiProviderCard({ provider, onEdit, onDelete, onSetDefault }: AiProviderCardProps) {
  const { t, i18n } = useTranslation();
  const { swipeDanger, swipeInfo, success, swipeIcon } = useColors();
  const { label, is_default, created_at } = provider;
  const date = fmtFullDateInSentence(localDateOf(created_at) ?? "", toLocale(i18n.language));

  const remove: SwipeAction = {
    key: "delete",
    icon: <Trash2 size={20} color={swipeIcon} />,
    backgroundColor: swipeDanger,
    accessibilityLabel: t("settings.aiProviderDeleteAction"),
    confirm: {
      title: t("settings.aiProviderRemoveTitle"),
      message: t("settings.aiProviderRemoveMessage", { label }),
      confirmLabel: t("common.delete"),
    },
    onPress: onDelete,
  };
  const edit: SwipeAction = {
    key: "edit",
    icon: <Pencil size={20} color={swipeIcon} />,
    backgroundColor: swipeInfo,
    accessibilityLabel: t("settings.aiProviderEditAction"),
    onPress: onEdit,
  };
  const setDefault: SwipeAction = {
    key: "setDefault",
    icon: <Star size={20} color={swipeIcon} />,
    backgroundColor: success,
    accessibilityLabel: t("settings.aiProviderSetDefaultAction"),
    onPress: onSetDefault,
  };

  return (
    <SwipeableRow leftActions={[remove]} rightActions={is_default ? [edit] : [edit, setDefault]}>
      <RowCard>
        <View className="flex-row items-center gap-2">
          <Text
            numberOfLines={1}
            className="shrink text-[15px] font-semibold leading-5 text-foreground"
          >
            {label}
          </Text>
          {is_default && (
            <View className="shrink-0">
              <TagBadge tag={{ name: t("settings.aiProviderDefault"), color: "emerald" }} />
            </View>
          )}
        </View>
        <MutedText size="small">{t("settings.aiProviderAddedOn", { date })}</MutedText>
      </RowCard>
    </SwipeableRow>
  );
}

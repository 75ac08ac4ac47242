import type { LucideIcon } from "lucide-react-native";
import Pencil from "lucide-react-native/icons/pencil";
import X from "lucide-react-native/icons/x";
import { useTranslation } from "react-i18next";
import { Pressable, Text, View } from "react-native";
import type { MealTag } from "@/db/tables/mealTags";
import { Card } from "@/ui/lists/Card";
import { useColors, useEffectiveColorScheme } from "@/ui/theme/theme";
import { getTagColorStyle } from "@/values/tagColors";

interface TagListProps {
  tags: readonly MealTag[];
  onRename: (tag: MealTag) => void;
  onDelete: (tag: MealTag) => void;
}

export function TagList({ tags, onRename, onDelete }: TagListProps) {
  const { t } = useTranslation();
  const scheme = useEffectiveColorScheme();
  return (
    <Card padding="none">
      {tags.map((tag, index) => (
        <View
          key={tag.id}
          className={`min-h-[52px] flex-row items-center gap-3 px-4 py-3 ${index > 0 ? "border-t border-border" : ""}`}
        >
          <View className={`h-2.5 w-2.5 rounded-full ${getTagColorStyle(tag.color, scheme).dot}`} />
          <Text numberOfLines={1} className="flex-1 text-[15px] leading-5 text-foreground">
            {tag.name}
          </Text>
          <RowButton
            Icon={Pencil}
            label={`${t("common.edit")}: ${tag.name}`}
            onPress={() => onRename(tag)}
          />
          <RowButton
            Icon={X}
            label={`${t("common.delete")}: ${tag.name}`}
            onPress={() => onDelete(tag)}
          />
        </View>
      ))}
    </Card>
  );
}

interface RowButtonProps {
  Icon: LucideIcon;
  label: string;
  onPress: () => void;
}

function RowButton({ Icon, label, onPress }: RowButtonProps) {
  const { sub } = useColors();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      hitSlop={10}
      className="p-1 active:opacity-60"
    >
      <Icon size={18} color={sub} />
    </Pressable>
  );
}

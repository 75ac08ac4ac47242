import CalendarIcon from "lucide-react-native/icons/calendar";
import { Text, View } from "react-native";
import { Badge } from "@/ui/lists/Badge";
import { TagBadge } from "@/ui/lists/TagBadge";
import {
  getDraftBadgeStyle,
  getFoodKindBadgeStyle,
  getSessionStatusBadgeStyle,
} from "@/ui/theme/badgeColors";
import { getBannerVariantStyle } from "@/ui/theme/bannerColors";
import { useColors } from "@/ui/theme/theme";

export function BadgeSection() {
  const colors = useColors();
  const draft = getDraftBadgeStyle(colors);
  return (
    <View className="gap-3">
      <View className="flex-row flex-wrap items-center gap-2">
        <Badge size="small" label="Small" {...getFoodKindBadgeStyle("food")} />
        <Badge label="Dish" {...getFoodKindBadgeStyle("dish")} />
        <Badge size="large" label="Large" {...getFoodKindBadgeStyle("food")} />
        <Badge label="Draft" bgColor={draft.bg} textColor={draft.text} />
        <Badge label="Bordered" bordered />
        <Badge label="Accent" bordered borderColor={colors.tabTint} textColor={colors.tabTint} />
        <Badge
          size="large"
          label="Race"
          icon={<CalendarIcon size={12} color={colors.text} />}
          bgClassName="bg-surface"
        />
        <Badge
          accessibilityLabel="Planned"
          icon={<CalendarIcon size={12} color={colors.text} />}
          bgClassName="bg-surface"
        />
      </View>
      <View className="flex-row flex-wrap items-center gap-2">
        {(["done", "missed", "planned"] as const).map((status) => {
          const { bg, text } = getSessionStatusBadgeStyle(status, colors);
          return <Badge key={status} label={status} bgColor={bg} textColor={text} />;
        })}
        <TagBadge tag={{ name: "Breakfast", color: "amber" }} />
        <TagBadge tag={{ name: "Dessert", color: "pink" }} />
      </View>
      {(["warning", "info"] as const).map((variant) => {
        const banner = getBannerVariantStyle(variant, colors);
        return (
          <View
            key={variant}
            className="flex-row items-center justify-between rounded-lg border p-3"
            style={{ backgroundColor: banner.bg, borderColor: banner.accent }}
          >
            <Text style={{ color: banner.text }}>You have unsaved edits</Text>
            <Text
              className="rounded-md px-3 py-1.5 text-white"
              style={{ backgroundColor: banner.buttonBg }}
            >
              Restore
            </Text>
          </View>
        );
      })}
    </View>
  );
}

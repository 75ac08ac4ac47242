import type { LucideIcon } from "lucide-react-native";
import Activity from "lucide-react-native/icons/activity";
import Bike from "lucide-react-native/icons/bike";
import Dumbbell from "lucide-react-native/icons/dumbbell";
import Footprints from "lucide-react-native/icons/footprints";
import Waves from "lucide-react-native/icons/waves";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { parseActivityMetrics } from "@/records/activityMetrics";
import type { EntryRow } from "@/records/rows.types";
import { TagBadge } from "@/ui/lists/TagBadge";
import { useColors } from "@/ui/theme/theme";

const SPORT_ICONS = new Map<string, LucideIcon>([
  ["ride", Bike],
  ["run", Footprints],
  ["walk", Footprints],
  ["swim", Waves],
  ["workout", Dumbbell],
]);

export function ActivityTitle({ row }: { row: EntryRow }) {
  const { t } = useTranslation();
  const { sub } = useColors();
  const sport = parseActivityMetrics(row.activity_json)?.sport;
  const SportIcon = sport && (SPORT_ICONS.get(sport) ?? Activity);
  return (
    <View className="flex-row items-center gap-2">
      <Text numberOfLines={1} className="flex-1 text-lg font-semibold text-foreground">
        {row.food_name}
      </Text>
      {SportIcon ? <SportIcon size={18} color={sub} /> : null}
      {row.source === "manual" && (
        <TagBadge tag={{ name: t("activityDetail.manualBadge"), color: "sky" }} />
      )}
      <TagBadge tag={{ name: t("today.activityTagLabel"), color: "green" }} />
    </View>
  );
}

import { router } from "expo-router";
import Watch from "lucide-react-native/icons/watch";
import { memo } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { SwipeableEntryRow } from "@/food/rows/SwipeableEntryRow";
import type { ShownEntry } from "@/today/figures/useShownDay";
import { activityFigures } from "@/training/activities/activityFigures";
import { AnalyzedIcon } from "@/training/activities/analysis/AnalyzedIcon";
import {
  selectIsAnalyzed,
  useAnalyzedStore,
} from "@/training/activities/analysis/useAnalyzedStore";
import { deleteActivity } from "@/training/activities/deleteActivity";
import { activityEditRoute } from "@/training/activities/form/activityEditRoute";
import { useColors } from "@/ui/theme/theme";
import { buildRoute } from "@/values/buildRoute";

/** An activity with the energy that it took from carbohydrates. */
export const ActivityRow = memo(function ActivityRow({ entry }: { entry: ShownEntry }) {
  const { t } = useTranslation();
  const db = useDatabase();
  const { success } = useColors();
  const { id, food_name, source } = entry;
  const { burnedKcal: burned, carbKcal, carbPct: pct, carbsG: grams } = activityFigures(entry);
  return (
    <SwipeableEntryRow
      id={id}
      name={food_name}
      kcal={carbKcal}
      kcalPrefix="+"
      kcalColor={success}
      subtitle={
        grams > 0
          ? t("today.activityBreakdown", { burned, pct, grams })
          : t("today.activityBreakdownNoCarbs", { burned })
      }
      tagName={t("today.activityTagLabel")}
      tagColor="green"
      badgeIcon={source === "intervals_icu" && <WatchIcons entryId={id} />}
      editRoute={activityEditRoute(entry)}
      onDelete={() => deleteActivity(db, id)}
      onPress={() => router.push(buildRoute("/activity-detail", { id }))}
    />
  );
});

/** Says that the activity comes from a watch, and whether it has been analysed. */
function WatchIcons({ entryId }: { entryId: string }) {
  const { sub } = useColors();
  const isAnalyzed = useAnalyzedStore(selectIsAnalyzed(entryId));
  return (
    <View className="flex-row items-center gap-1.5">
      {isAnalyzed && <AnalyzedIcon />}
      <Watch size={16} color={sub} />
    </View>
  );
}

import { router } from "expo-router";
import Watch from "lucide-react-native/icons/watch";
import { memo } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { useDatabase } from "@/db/DatabaseProvider";
import { SwipeableEntryRow } from "@/food/rows/SwipeableEntryRow";
import type { ShownEntry } from "@/today/figures/useShownDay";
import { AnalyzedIcon } from "@/training/activities/AnalyzedIcon";
import { activityEditRoute } from "@/training/activities/activityEditRoute";
import { deleteActivity } from "@/training/activities/deleteActivity";
import { selectIsAnalyzed, useAnalyzedStore } from "@/training/activities/useAnalyzedStore";
import { useColors } from "@/ui/theme/theme";
import { buildRoute } from "@/values/buildRoute";
import { KCAL_PER_CARB } from "@/values/energy";
import { roundWhole } from "@/values/numbers";

/** An activity with the energy that it took from carbohydrates. */
export const ActivityRow = memo(function ActivityRow({ entry }: { entry: ShownEntry }) {
  const { t } = useTranslation();
  const db = useDatabase();
  const { success } = useColors();
  const { id, food_name, kcal, carbs_g, source } = entry;
  const carbKcal = carbs_g * KCAL_PER_CARB;
  const { burned, pct, grams } = activityBreakdown(kcal, carbs_g);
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

/** The share of carbohydrates is in percent of the burned energy. */
export function activityBreakdown(kcal: number, carbsG: number) {
  const burned = roundWhole(kcal);
  const carbKcal = roundWhole(carbsG * KCAL_PER_CARB);
  return {
    burned,
    grams: roundWhole(carbsG),
    pct: burned === 0 ? 0 : roundWhole((carbKcal / burned) * 100),
  };
}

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

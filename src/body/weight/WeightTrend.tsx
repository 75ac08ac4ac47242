import { router } from "expo-router";
import Watch from "lucide-react-native/icons/watch";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { WeightTrendChart } from "@/body/stats/charts/WeightTrendChart";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { SwipeableEntryRow } from "@/food/rows/SwipeableEntryRow";
import { localNumber } from "@/i18n/localNumber";
import type { WeightEntryRow } from "@/records/rows.types";
import { Card } from "@/ui/lists/Card";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MutedText } from "@/ui/MutedText";
import { LoadError } from "@/ui/screen/LoadError";
import { useColors } from "@/ui/theme/theme";
import { fmtFullDate, toLocale } from "@/values/dates";
import { deleteWeighing } from "./deleteWeighing";
import { editRouteForWeightEntry } from "./editRouteForWeightEntry";
import { isImportedWeight } from "./saveImportedWeight";
import type { WeightForm } from "./useWeightForm";

export function WeightTrend({ form }: { form: WeightForm }) {
  const { t } = useTranslation();
  const { history, chartHistory, hasFailed, reload } = form;
  if (!history) {
    return hasFailed && <LoadError onRetry={reload} />;
  }
  if (history.length === 0) {
    return <MutedText>{t("addWeight.noEntries")}</MutedText>;
  }
  return (
    <>
      {chartHistory.length > 1 && (
        <Card>
          <WeightTrendChart data={chartHistory} />
        </Card>
      )}
      <View>
        <SectionHeader uppercase label={t("addWeight.historyTitle")} />
        {history.map((entry) => (
          <WeighingRow key={entry.id} entry={entry} />
        ))}
      </View>
    </>
  );
}

function WeighingRow({ entry }: { entry: WeightEntryRow }) {
  const { t, i18n } = useTranslation();
  const db = useDatabase();
  const { sub } = useColors();
  const { id, date, weight_kg, muscle_pct, fat_pct } = entry;
  const editRoute = editRouteForWeightEntry(entry);
  const parts = [
    muscle_pct !== null && `${t("addWeight.muscleLabel")} ${localNumber(muscle_pct)}%`,
    fat_pct !== null && `${t("addWeight.fatLabel")} ${localNumber(fat_pct)}%`,
  ];
  return (
    <SwipeableEntryRow
      id={id}
      name={fmtFullDate(date, toLocale(i18n.language))}
      kcal={weight_kg}
      unit={t("addWeight.kgUnit")}
      decimals={1}
      subtitle={parts.filter(Boolean).join(" · ")}
      badgeIcon={isImportedWeight(entry) && <Watch size={16} color={sub} />}
      editRoute={editRoute}
      onPress={() => router.push(editRoute)}
      onDelete={(deletedId) => deleteWeighing(db, deletedId)}
    />
  );
}

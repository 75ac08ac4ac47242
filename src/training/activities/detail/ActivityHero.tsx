import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { EntryRow } from "@/records/rows.types";
import { Card } from "@/ui/lists/Card";
import { useColors } from "@/ui/theme/theme";
import { activityFigures } from "../activityFigures";
import { CarbFatBar } from "./CarbFatBar";

/** What an activity gives the day: energy from carbohydrate, which may be eaten again. */
export function ActivityHero({ row }: { row: EntryRow }) {
  const { t } = useTranslation();
  const { success } = useColors();
  const { burnedKcal, carbKcal, carbShare } = activityFigures(row);
  return (
    <Card className="gap-4">
      <View accessible className="flex-row items-baseline justify-center gap-1.5">
        <Text className="text-[34px] font-bold" style={{ color: success }}>
          {`+${carbKcal}`}
        </Text>
        <Text className="text-base text-muted">{t("addEntry.kcalUnit")}</Text>
      </View>
      {burnedKcal > 0 && <CarbFatBar carbShare={carbShare} />}
    </Card>
  );
}

import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { parseActivityMetrics } from "@/records/activityMetrics";
import type { EntryRow } from "@/records/rows.types";
import { DetailRow } from "@/ui/lists/DetailRow";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { activityFigures } from "../activityFigures";
import { ActivityMetricsCard } from "./ActivityMetricsCard";
import { DetailFrame } from "./DetailFrame";

interface ActivityDetailSectionsProps {
  row: EntryRow;
  /** What others have to say of the activity; it comes last. */
  analysisSection?: ReactNode;
  /** In a frame that has its own space at the sides. */
  flush?: boolean;
}

/** All that is known of an activity, under its `ActivityHero`. */
export function ActivityDetailSections({
  row,
  analysisSection,
  flush = false,
}: ActivityDetailSectionsProps) {
  const { t } = useTranslation();
  const { burnedKcal, carbPct, carbsG } = activityFigures(row);
  const metrics = parseActivityMetrics(row.activity_json) ?? {};
  return (
    <>
      <DetailFrame flush={flush}>
        <View>
          <SectionHeader label={t("activityDetail.sectionCarbs")} className="mb-1" />
          <DetailRow label={t("today.burned")} value={`${burnedKcal} ${t("addEntry.kcalUnit")}`} />
          {carbsG > 0 && (
            <>
              <DetailRow label={t("activityDetail.carbShare")} value={`${carbPct}%`} />
              <DetailRow
                label={t("activityDetail.carbsAdded")}
                value={`${carbsG} ${t("activityDetail.g")}`}
              />
            </>
          )}
        </View>
      </DetailFrame>
      <ActivityMetricsCard metrics={metrics} flush={flush}>
        {analysisSection}
      </ActivityMetricsCard>
    </>
  );
}

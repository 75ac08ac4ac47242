import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import type { ActivityMetrics } from "@/records/activityMetrics";
import { DetailRow } from "@/ui/lists/DetailRow";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { activityMetricGroups } from "./activityMetricGroups";
import { DetailFrame } from "./DetailFrame";

interface ActivityMetricsCardProps {
  metrics: ActivityMetrics;
  /** Follows what was measured, or stands alone. */
  children?: ReactNode;
  /** In a frame that has its own space at the sides. */
  flush?: boolean;
}

/** What was measured during an activity. */
export function ActivityMetricsCard({
  metrics,
  children,
  flush = false,
}: ActivityMetricsCardProps) {
  const { t } = useTranslation();
  const groups = activityMetricGroups(metrics, t);
  if (groups.length === 0 && !children) return null;
  return (
    <DetailFrame flush={flush}>
      {groups.map(({ titleKey, rows }) => (
        <View key={titleKey}>
          <SectionHeader label={t(titleKey)} className="mb-1" />
          {rows.map(({ labelKey, value }) => (
            <DetailRow key={labelKey} label={t(labelKey)} value={value} />
          ))}
        </View>
      ))}
      {children}
    </DetailFrame>
  );
}

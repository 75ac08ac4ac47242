import { useTranslation } from "react-i18next";
import type { DailyTargets } from "@/diet/targets/calcDailyTargets";
import type { Profile } from "@/records/profile";
import { RowGroup } from "@/ui/lists/RowGroup";
import type { EditProfileConfig } from "./EditProfileModal";
import type { MetricKey } from "./MetricInfoModal";
import { MetricRow } from "./MetricRow";
import { fmtKcal } from "./profileFormats";

interface ProfileMetricsSectionProps {
  profile: Profile;
  targets: DailyTargets;
  onEdit: (config: EditProfileConfig) => void;
  onInfo: (metric: MetricKey) => void;
}

/** The energy that follows from the profile. */
export function ProfileMetricsSection({
  profile,
  targets,
  onEdit,
  onInfo,
}: ProfileMetricsSectionProps) {
  const { t } = useTranslation();
  const editRmr = () =>
    onEdit({
      type: "number",
      key: "rmr_override",
      label: t("profile.rmr"),
      unit: "kcal",
      decimals: 0,
      estimated: targets.estimatedRmr,
    });
  return (
    <RowGroup>
      <MetricRow
        label={t("profile.rmr")}
        subtitle={t(
          profile.rmr_override === null ? "profile.rmrSubtitle" : "profile.rmrManualSubtitle",
        )}
        value={fmtKcal(targets.rmr)}
        onEdit={editRmr}
        onInfo={() => onInfo("rmr")}
      />
      <MetricRow
        label={t("profile.tdee")}
        subtitle={t("profile.tdeeSubtitle")}
        value={fmtKcal(targets.tdee)}
        onInfo={() => onInfo("tdee")}
      />
      <MetricRow
        label={t("profile.target")}
        subtitle={t("profile.targetSubtitle")}
        value={fmtKcal(targets.kcalTarget)}
        onInfo={() => onInfo("target")}
      />
    </RowGroup>
  );
}

import type { TFunction } from "i18next";
import { useTranslation } from "react-i18next";
import type { DailyTargets } from "@/diet/targets/calcDailyTargets";
import { groupedNumber, localNumber } from "@/i18n/localNumber";
import type { Profile } from "@/records/profile";
import { RowGroup } from "@/ui/lists/RowGroup";
import { KCAL_PER_CARB, KCAL_PER_FAT, KCAL_PER_PROTEIN } from "@/values/energy";
import { roundWhole } from "@/values/numbers";
import type { EditProfileConfig } from "./EditProfileModal";
import type { TrainingPreset } from "./editors/editor.types";
import type { MetricKey } from "./MetricInfoModal";
import { MetricRow } from "./MetricRow";
import { fmtGrams } from "./profileFormats";

interface ProfileMacrosSectionProps {
  profile: Profile;
  targets: DailyTargets;
  /** Whose protein multiplier a reset brings back. */
  resetPreset: TrainingPreset;
  onEdit: (config: EditProfileConfig) => void;
  onInfo: (metric: MetricKey) => void;
}

/** The macros that follow from the profile. */
export function ProfileMacrosSection({
  profile,
  targets,
  resetPreset,
  onEdit,
  onInfo,
}: ProfileMacrosSectionProps) {
  const { t } = useTranslation();
  const { protein_g, carbs_g, proteinMultiplier } = targets;
  const originOf = (override: number | null) =>
    t(override === null ? "profile.macroAutoSubtitle" : "profile.macroManualSubtitle");
  const configs = editConfigs(targets, resetPreset, t);
  return (
    <RowGroup>
      <MetricRow
        label={t("profile.protein")}
        subtitle={originOf(profile.protein_override)}
        value={fmtGrams(protein_g)}
        onEdit={() => onEdit(configs.protein)}
        onInfo={() => onInfo("protein")}
      />
      <MetricRow
        label={t("profile.fat")}
        subtitle={t("profile.fatRemainderSubtitle")}
        value={fmtGrams(targets.fat_g)}
        onInfo={() => onInfo("fat")}
      />
      <MetricRow
        label={t("profile.carbs")}
        subtitle={originOf(profile.carbs_override)}
        value={fmtGrams(carbs_g)}
        onEdit={() => onEdit(configs.carbs)}
        onInfo={() => onInfo("carbs")}
      />
      <MetricRow
        label={t("profile.fiber")}
        value={fmtGrams(targets.fiber_g)}
        onInfo={() => onInfo("fiber")}
      />
      <MetricRow
        label={t("profile.proteinMultiplierLabel")}
        subtitle={multiplierSubtitle(profile, proteinMultiplier, t)}
        value={`${localNumber(proteinMultiplier)} ${t("profile.proteinMultiplierUnit")}`}
        onEdit={
          profile.protein_override === null ? () => onEdit(configs.proteinMultiplier) : undefined
        }
        onInfo={() => onInfo("proteinMultiplier")}
      />
    </RowGroup>
  );
}

/** How the figures are edited that the user can set. */
function editConfigs(targets: DailyTargets, resetPreset: TrainingPreset, t: TFunction) {
  const energy = {
    type: "macro",
    unit: "g",
    kcalTarget: targets.kcalTarget ?? 0,
    fatFloorKcal: targets.fatFloorG * KCAL_PER_FAT,
  } as const;
  return {
    protein: {
      ...energy,
      key: "protein_override",
      label: t("profile.protein"),
      estimated: targets.autoMacros?.protein_g,
      otherMacroKcal: (targets.carbs_g ?? 0) * KCAL_PER_CARB,
      kcalPerGram: KCAL_PER_PROTEIN,
    },
    carbs: {
      ...energy,
      key: "carbs_override",
      label: t("profile.carbs"),
      estimated: targets.estimatedCarbs,
      otherMacroKcal: (targets.protein_g ?? 0) * KCAL_PER_PROTEIN,
      kcalPerGram: KCAL_PER_CARB,
    },
    proteinMultiplier: {
      type: "multiplier",
      key: "protein_multiplier",
      label: t("profile.proteinMultiplierLabel"),
      unit: t("profile.proteinMultiplierUnit"),
      estimated: targets.proteinMultiplier,
      resetPreset,
    },
  } satisfies Record<string, EditProfileConfig>;
}

function multiplierSubtitle(profile: Profile, multiplier: number, t: TFunction): string {
  if (profile.protein_override !== null) return t("profile.proteinMultiplierOverriddenNote");
  if (profile.protein_multiplier_is_custom) return t("profile.proteinMultiplierManuallySet");
  if (!profile.weight_kg) return t("profile.proteinIncomplete");
  const grams = roundWhole(profile.weight_kg * multiplier);
  return t("profile.gramsPerDay", { value: groupedNumber(grams) });
}

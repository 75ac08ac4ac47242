import { router } from "expo-router";
import type { ParseKeys } from "i18next";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import {
  RACE_HARD_THRESHOLD_DEFAULT,
  RACE_SOFT_THRESHOLD_DEFAULT,
} from "@/diet/modes/calcRaceModeLevel";
import type { Profile } from "@/records/profile";
import { RowGroup } from "@/ui/lists/RowGroup";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { ValueRow } from "@/ui/lists/ValueRow";
import type { EditProfileConfig } from "./EditProfileModal";
import {
  fmtActivity,
  fmtBuffer,
  fmtDeficit,
  fmtSex,
  fmtTrainingLoad,
  UNKNOWN,
} from "./profileFormats";

interface ProfilePersonalSectionProps {
  profile: Profile;
  onEdit: (config: EditProfileConfig) => void;
}

/** What the user tells about themselves. */
export function ProfilePersonalSection({ profile, onEdit }: ProfilePersonalSectionProps) {
  const { t } = useTranslation();
  const editRow = (value: string, config: EditProfileConfig) => (
    <ValueRow label={config.label} value={value} onPress={() => onEdit(config)} />
  );
  const thresholdRow = (
    key: "race_soft_threshold_kcal" | "race_hard_threshold_kcal",
    labelKey: ParseKeys,
    defaultKcal: number,
  ) =>
    editRow(`${profile[key] ?? defaultKcal} kcal`, {
      type: "number",
      key,
      label: t(labelKey),
      unit: "kcal",
      decimals: 0,
      estimated: defaultKcal,
    });

  const { weight_kg: weightKg, height_cm: heightCm, age } = profile;
  return (
    <View className="gap-6">
      <View>
        <SectionHeader uppercase label={t("profile.sectionBody")} />
        <RowGroup>
          <ValueRow
            label={t("profile.weight")}
            value={weightKg ? `${weightKg} kg` : UNKNOWN}
            onPress={() => router.push("/add-weight")}
          />
          {editRow(heightCm ? `${heightCm} cm` : UNKNOWN, {
            type: "number",
            key: "height_cm",
            label: t("profile.height"),
            unit: "cm",
            decimals: 1,
          })}
          {editRow(age === null ? UNKNOWN : String(age), {
            type: "number",
            key: "age",
            label: t("profile.age"),
            unit: t("profile.ageUnit"),
            decimals: 0,
          })}
          {editRow(fmtSex(profile.sex, t), { type: "sex", key: "sex", label: t("profile.sex") })}
        </RowGroup>
      </View>
      <View>
        <SectionHeader uppercase label={t("profile.sectionLifestyle")} />
        <RowGroup>
          {editRow(fmtActivity(profile.activity_level, t), {
            type: "activity",
            key: "activity_level",
            label: t("profile.dailyLifestyle"),
          })}
          {editRow(fmtTrainingLoad(profile.training_background, t), {
            type: "training",
            key: "training_background",
            label: t("profile.trainingLoad"),
          })}
          {editRow(fmtDeficit(profile.deficit_kcal, t), {
            type: "deficit",
            key: "deficit_kcal",
            label: t("profile.deficit"),
          })}
          {editRow(fmtBuffer(profile.auto_buffer_kcal, t), {
            type: "buffer",
            key: "auto_buffer_kcal",
            label: t("profile.buffer"),
          })}
        </RowGroup>
      </View>
      <View>
        <SectionHeader uppercase label={t("profile.sectionUltra")} />
        <RowGroup>
          {thresholdRow(
            "race_soft_threshold_kcal",
            "raceMode.softThresholdLabel",
            RACE_SOFT_THRESHOLD_DEFAULT,
          )}
          {thresholdRow(
            "race_hard_threshold_kcal",
            "raceMode.hardThresholdLabel",
            RACE_HARD_THRESHOLD_DEFAULT,
          )}
        </RowGroup>
      </View>
    </View>
  );
}

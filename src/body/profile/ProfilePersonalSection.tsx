import { router } from "expo-router";
import type { TFunction } from "i18next";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import {
  RACE_HARD_THRESHOLD_DEFAULT,
  RACE_SOFT_THRESHOLD_DEFAULT,
} from "@/diet/modes/calcRaceModeLevel";
import { localNumber } from "@/i18n/localNumber";
import type { Profile } from "@/records/profile";
import { RowGroup } from "@/ui/lists/RowGroup";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { ValueRow } from "@/ui/lists/ValueRow";
import { UNKNOWN } from "@/values/numbers";
import type { EditProfileConfig } from "./EditProfileModal";
import { fmtActivity, fmtBuffer, fmtDeficit, fmtSex, fmtTrainingLoad } from "./profileFormats";

interface ProfilePersonalSectionProps {
  profile: Profile;
  onEdit: (config: EditProfileConfig) => void;
}

/** What the user tells about themselves. */
export function ProfilePersonalSection({ profile, onEdit }: ProfilePersonalSectionProps) {
  const { t } = useTranslation();
  const { weight_kg: weightKg } = profile;
  const editRows = (fields: readonly Field[]) =>
    fields.map(([value, config]) => (
      <ValueRow
        key={config.key}
        label={config.label}
        value={value}
        onPress={() => onEdit(config)}
      />
    ));
  return (
    <View className="gap-6">
      <View>
        <SectionHeader uppercase label={t("profile.sectionBody")} />
        <RowGroup>
          <ValueRow
            label={t("profile.weight")}
            value={weightKg ? localNumber(`${weightKg} kg`) : UNKNOWN}
            onPress={() => router.push("/add-weight")}
          />
          {editRows(bodyFields(profile, t))}
        </RowGroup>
      </View>
      <View>
        <SectionHeader uppercase label={t("profile.sectionLifestyle")} />
        <RowGroup>{editRows(lifestyleFields(profile, t))}</RowGroup>
      </View>
      <View>
        <SectionHeader uppercase label={t("profile.sectionUltra")} />
        <RowGroup>{editRows(ultraFields(profile, t))}</RowGroup>
      </View>
    </View>
  );
}

/** What a field holds, in words, and how it is edited. */
type Field = readonly [value: string, config: EditProfileConfig];

function bodyFields({ height_cm: heightCm, age, sex }: Profile, t: TFunction): Field[] {
  return [
    [
      heightCm ? localNumber(`${heightCm} cm`) : UNKNOWN,
      { type: "number", key: "height_cm", label: t("profile.height"), unit: "cm", decimals: 1 },
    ],
    [
      age === null ? UNKNOWN : String(age),
      {
        type: "number",
        key: "age",
        label: t("profile.age"),
        unit: t("profile.ageUnit"),
        decimals: 0,
      },
    ],
    [fmtSex(sex, t), { type: "sex", key: "sex", label: t("profile.sex") }],
  ];
}

function lifestyleFields(profile: Profile, t: TFunction): Field[] {
  return [
    [
      fmtActivity(profile.activity_level, t),
      { type: "activity", key: "activity_level", label: t("profile.dailyLifestyle") },
    ],
    [
      fmtTrainingLoad(profile.training_background, t),
      { type: "training", key: "training_background", label: t("profile.trainingLoad") },
    ],
    [
      fmtDeficit(profile.deficit_kcal, t),
      { type: "deficit", key: "deficit_kcal", label: t("profile.deficit") },
    ],
    [
      fmtBuffer(profile.auto_buffer_kcal, t),
      { type: "buffer", key: "auto_buffer_kcal", label: t("profile.buffer") },
    ],
  ];
}

const THRESHOLDS = [
  {
    key: "race_soft_threshold_kcal",
    labelKey: "raceMode.softThresholdLabel",
    defaultKcal: RACE_SOFT_THRESHOLD_DEFAULT,
  },
  {
    key: "race_hard_threshold_kcal",
    labelKey: "raceMode.hardThresholdLabel",
    defaultKcal: RACE_HARD_THRESHOLD_DEFAULT,
  },
] as const;

function ultraFields(profile: Profile, t: TFunction): Field[] {
  return THRESHOLDS.map(({ key, labelKey, defaultKcal }) => [
    `${profile[key] ?? defaultKcal} kcal`,
    {
      type: "number",
      key,
      label: t(labelKey),
      unit: "kcal",
      decimals: 0,
      estimated: defaultKcal,
    },
  ]);
}

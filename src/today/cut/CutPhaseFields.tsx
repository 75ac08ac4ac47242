import type { ParseKeys } from "i18next";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import {
  CUT_DEFAULT_BREAK_DAYS,
  CUT_DEFAULT_BREAK_EVERY_WEEKS,
  CUT_DEFAULT_WEEKS,
  CUT_MAX_WEEKS,
  CUT_MIN_WEEKS,
} from "@/diet/cut/calcCutStatus";
import type { Profile } from "@/records/profile";
import type { ModeSheetProps } from "@/today/modes/modeSheet.types";
import { FormField } from "@/ui/forms/FormField";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";
import { SmoothHeight } from "@/ui/SmoothHeight";

type CutPhaseFieldsProps = Pick<ModeSheetProps, "profile" | "onUpdate">;

/** The plan of a cut. There is no save button: whatever is valid is saved while one types. */
export function CutPhaseFields({ profile, onUpdate }: CutPhaseFieldsProps) {
  const { t } = useTranslation();
  const [hasBreaks, setHasBreaks] = useState(profile.cut_breaks_enabled);

  const update = async (patch: Partial<Profile>) => {
    try {
      await onUpdate(patch);
      return true;
    } catch (error) {
      tellSaveFailure("save cut plan")(error);
      return false;
    }
  };
  const toggleBreaks = async (isOn: boolean) => {
    setHasBreaks(isOn);
    if (!(await update({ cut_breaks_enabled: isOn }))) setHasBreaks(!isOn);
  };

  return (
    <View className="gap-3">
      <PlanField
        {...PLAN.weeks}
        profile={profile}
        onUpdate={update}
        hint={t("cutPhase.weeksHint", { min: CUT_MIN_WEEKS, max: CUT_MAX_WEEKS })}
      />
      <View>
        <SwitchRow
          className="py-1"
          title={t("cutPhase.breaksToggle")}
          value={hasBreaks}
          onValueChange={toggleBreaks}
        />
        <Text className="text-xs text-muted">{t("cutPhase.breaksHint")}</Text>
        <SmoothHeight>
          {hasBreaks && (
            <View className="gap-3 pt-3">
              <PlanField {...PLAN.breakEvery} profile={profile} onUpdate={update} />
              <PlanField {...PLAN.breakDays} profile={profile} onUpdate={update} />
            </View>
          )}
        </SmoothHeight>
      </View>
    </View>
  );
}

interface PlanFieldSettings {
  column: "cut_planned_weeks" | "cut_break_every_weeks" | "cut_break_days";
  labelKey: ParseKeys;
  /** What an empty field stands for. */
  fallback: number;
  min: number;
  max: number;
}

const PLAN = {
  weeks: {
    column: "cut_planned_weeks",
    labelKey: "cutPhase.weeksLabel",
    fallback: CUT_DEFAULT_WEEKS,
    min: CUT_MIN_WEEKS,
    max: CUT_MAX_WEEKS,
  },
  breakEvery: {
    column: "cut_break_every_weeks",
    labelKey: "cutPhase.everyLabel",
    fallback: CUT_DEFAULT_BREAK_EVERY_WEEKS,
    min: 1,
    max: 99,
  },
  breakDays: {
    column: "cut_break_days",
    labelKey: "cutPhase.breakDaysLabel",
    fallback: CUT_DEFAULT_BREAK_DAYS,
    min: 1,
    max: 99,
  },
} as const satisfies Record<string, PlanFieldSettings>;

interface PlanFieldProps extends PlanFieldSettings {
  profile: Profile;
  onUpdate: (patch: Partial<Profile>) => void;
  /** Turns red when what is typed is not saved. */
  hint?: string;
}

function PlanField({
  column,
  labelKey,
  fallback,
  min,
  max,
  profile,
  onUpdate,
  hint,
}: PlanFieldProps) {
  const { t } = useTranslation();
  const [text, setText] = useState(String(profile[column] ?? ""));
  const isValid = (typed: string) =>
    typed === "" || (/^\d+$/.test(typed) && min <= Number(typed) && Number(typed) <= max);

  const handleChange = (typed: string) => {
    setText(typed);
    if (isValid(typed)) onUpdate({ [column]: typed === "" ? null : Number(typed) });
  };
  return (
    <View className="gap-1.5">
      <FormField
        label={t(labelKey)}
        keyboardType="number-pad"
        maxLength={2}
        placeholder={String(fallback)}
        value={text}
        onChangeText={handleChange}
      />
      {hint && (
        <Text className={`text-xs ${isValid(text) ? "text-muted" : "text-danger"}`}>{hint}</Text>
      )}
    </View>
  );
}

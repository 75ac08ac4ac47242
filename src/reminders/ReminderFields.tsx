import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { MealTags } from "@/food/tags/useMealTags";
import { ErrorText } from "@/ui/ErrorText";
import { DateField } from "@/ui/forms/DateField";
import { FormField } from "@/ui/forms/FormField";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { TagChipPicker } from "@/ui/forms/TagChipPicker";
import { SmoothHeight } from "@/ui/SmoothHeight";
import { LoadError } from "@/ui/screen/LoadError";
import { SectionLoading } from "@/ui/screen/SectionLoading";
import { EQUAL_SHARE, PresetChip } from "./PresetChip";
import type { DraftProblem, ReminderDraft, ReminderMode } from "./reminderDraft";
import { TimeField } from "./TimeField";
import { WeekdayChipPicker } from "./WeekdayChipPicker";

interface FieldsProps {
  draft: ReminderDraft;
  problem: DraftProblem | null;
  onChange: (patch: Partial<ReminderDraft>) => void;
}

const MODES = [
  { value: "repeat", labelKey: "notifications.modeRepeat" },
  { value: "oneoff", labelKey: "notifications.modeOneOff" },
  { value: "hourly", labelKey: "notifications.modeHourly" },
] as const satisfies { value: ReminderMode; labelKey: string }[];

const INTERVAL_CHOICES = [1, 2, 3, 4, 6];

export function ReminderFields({ mealTags, ...fieldsProps }: FieldsProps & { mealTags: MealTags }) {
  const { t } = useTranslation();
  const { draft, problem, onChange } = fieldsProps;
  return (
    <View>
      <FormField
        label={t("notifications.reminderLabel")}
        placeholder={t("notifications.reminderLabelPlaceholder")}
        value={draft.label}
        onChangeText={(label) => onChange({ label })}
      />
      <SmoothHeight>{!draft.isConditional && <ScheduleFields {...fieldsProps} />}</SmoothHeight>
      <SwitchRow
        className="pt-4"
        title={t("notifications.conditionalToggle")}
        subtitle={t("notifications.conditionalHint")}
        value={draft.isConditional}
        onValueChange={(isConditional) => onChange({ isConditional })}
      />
      <SmoothHeight>
        {draft.isConditional && (
          <View className="gap-2 pb-2 pt-4">
            <TagChoice
              mealTags={mealTags}
              value={draft.tagId}
              onChange={(tagId) => onChange({ tagId })}
            />
            {problem === "tagMissing" && (
              <ErrorText>{t("notifications.conditionalTagRequired")}</ErrorText>
            )}
          </View>
        )}
      </SmoothHeight>
    </View>
  );
}

function ScheduleFields({ draft, problem, onChange }: FieldsProps) {
  const { t } = useTranslation();
  const { mode } = draft;
  return (
    <View className="gap-4 pt-4">
      <SegmentedControl
        options={MODES}
        value={mode}
        onChange={(chosen) => onChange({ mode: chosen })}
      />
      {mode === "oneoff" && (
        <DateField
          label={t("notifications.oneOffDate")}
          value={draft.date}
          onChange={(date) => onChange({ date })}
          minimumDate={new Date()}
        />
      )}
      <View className="gap-1.5">
        <TimeField
          label={t(mode === "hourly" ? "notifications.hourlyStart" : "notifications.reminderTime")}
          hour={draft.hour}
          minute={draft.minute}
          onChange={(hour, minute) => onChange({ hour, minute })}
        />
        {problem === "pastDate" && <ErrorText>{t("notifications.pastDateError")}</ErrorText>}
      </View>
      {mode === "repeat" && (
        <View className="gap-1.5">
          <Caption>{t("notifications.repeatDays")}</Caption>
          <WeekdayChipPicker
            value={draft.weekdays}
            onChange={(weekdays) => onChange({ weekdays })}
          />
          <Text className="text-xs text-muted">{t("notifications.repeatDaysHint")}</Text>
        </View>
      )}
      {mode === "hourly" && <WindowFields draft={draft} problem={problem} onChange={onChange} />}
    </View>
  );
}

/** The end and the steps of an hourly window. */
function WindowFields({ draft, problem, onChange }: FieldsProps) {
  const { t } = useTranslation();
  return (
    <>
      <View className="gap-1.5">
        <TimeField
          label={t("notifications.hourlyEnd")}
          hour={draft.endHour}
          minute={0}
          onChange={(endHour) => onChange({ endHour })}
        />
        {problem === "endBeforeStart" && <ErrorText>{t("notifications.hourlyEndError")}</ErrorText>}
      </View>
      <View className="gap-1.5">
        <Caption>{t("notifications.hourlyEvery")}</Caption>
        <View className="flex-row gap-2">
          {INTERVAL_CHOICES.map((hours) => (
            <PresetChip
              key={hours}
              label={t("notifications.hourlyIntervalChip", { n: hours })}
              selected={hours === draft.intervalHours}
              onPress={() => onChange({ intervalHours: hours })}
              wrapperStyle={EQUAL_SHARE}
              paddingClassName="py-2"
            />
          ))}
        </View>
      </View>
    </>
  );
}

interface TagChoiceProps {
  mealTags: MealTags;
  value: string | null;
  onChange: (tagId: string | null) => void;
}

function TagChoice({ mealTags: { tags, loading, error, retry }, value, onChange }: TagChoiceProps) {
  const { t } = useTranslation();
  if (loading) return <SectionLoading />;
  if (error) return <LoadError message={t("mealTags.loadError")} onRetry={retry} />;
  return <TagChipPicker tags={tags} value={value} onChange={onChange} />;
}

function Caption({ children }: { children: string }) {
  return <Text className="text-[13px] text-muted">{children}</Text>;
}

import { useState } from "react";
import { useTranslation } from "react-i18next";
import { ScrollView, View } from "react-native";
import { useToday } from "@/diet/day/useToday";
import type { EventRecord } from "@/records/eventRecord";
import { parseSessionMetrics } from "@/records/sessionMetrics";
import { manualDates } from "@/training/manualDates";
import { SESSION_SPORTS } from "@/training/sportName";
import { Chip } from "@/ui/forms/Chip";
import { CHIP_TOUCH_SLOP } from "@/ui/forms/ChipFrame";
import { DateField } from "@/ui/forms/DateField";
import { FormField } from "@/ui/forms/FormField";
import { FormSheet } from "@/ui/forms/FormSheet";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { MutedText } from "@/ui/MutedText";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { newId } from "@/values/newId";
import { EnergyFields } from "./EnergyFields";
import { type SessionDraft, sessionDraftOf, toSession } from "./sessionDraft";

interface AddSessionSheetProps {
  visible: boolean;
  /** The session to edit; null adds one. */
  session: EventRecord | null;
  /** Stores the session, and rejects when that fails. */
  onSave: (session: EventRecord) => Promise<void>;
  onClose: () => void;
}

export const AddSessionSheet = startingAfresh(function AddSessionSheet({
  visible,
  onSave,
  onClose,
  ...props
}: AddSessionSheetProps) {
  const { t } = useTranslation();
  const today = useToday();
  const [session] = useState(props.session);
  // A save that is tried again must not add a second session.
  const [id] = useState(() => session?.id ?? newId());
  const [draft, setDraft] = useState(() => sessionDraftOf(session));
  const { save, isSaving } = useSaveGuard(async () => {
    await onSave(toSession(draft, session, id));
    return onClose;
  });
  const change = (changes: Partial<SessionDraft>) => setDraft((last) => ({ ...last, ...changes }));
  const isPaired = Boolean(parseSessionMetrics(session?.event_json)?.pairedActivityId);
  const dates = manualDates(today, draft.isDone ? null : today);

  return (
    <FormSheet
      visible={visible}
      title={t(session ? "events.sessions.editTitle" : "events.sessions.addTitle")}
      onClose={onClose}
      canSave={draft.name.trim() !== "" && dates.includes(draft.date)}
      onSave={save}
      isSaving={isSaving}
    >
      <View className="gap-4">
        <FormField
          label={t("events.field.name")}
          value={draft.name}
          onChangeText={(name) => change({ name })}
        />
        <DateField
          label={t("events.field.date")}
          placeholder={t("events.field.datePlaceholder")}
          value={draft.date}
          onChange={(date) => change({ date })}
          {...dates.limits}
        />
        <SportPicker sport={draft.sport} onChange={(sport) => change({ sport })} />
        <FormField
          label={t("events.sessions.field.durationMin")}
          placeholder={t("events.sessions.field.durationPlaceholder")}
          keyboardType="decimal-pad"
          value={draft.minutesText}
          onChangeText={(minutesText) => change({ minutesText })}
        />
        <FormField
          label={t("events.sessions.field.load")}
          placeholder={t("events.sessions.field.loadPlaceholder")}
          keyboardType="decimal-pad"
          value={draft.loadText}
          onChangeText={(loadText) => change({ loadText })}
        />
        <SwitchRow
          className="py-1"
          title={t("events.sessions.field.done")}
          value={draft.isDone}
          disabled={isPaired}
          onValueChange={(isDone) => change({ isDone })}
        />
        <EnergyFields draft={draft} isDone={draft.isDone && !isPaired} onChange={change} />
        <FormField
          label={t("events.sessions.field.notes")}
          multiline
          numberOfLines={4}
          className="min-h-[96px]"
          value={draft.notes}
          onChangeText={(notes) => change({ notes })}
        />
      </View>
    </FormSheet>
  );
});

interface SportPickerProps {
  sport: string;
  onChange: (sport: string) => void;
}

function SportPicker({ sport, onChange }: SportPickerProps) {
  const { t } = useTranslation();
  return (
    <View className="gap-1.5">
      <MutedText size="small">{t("events.detail.sport")}</MutedText>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        // The row takes touches only within its bounds, which therefore hold the chips' whole slop.
        className="-mx-5"
        style={{ marginVertical: -CHIP_TOUCH_SLOP.top }}
        contentContainerClassName="gap-2 px-5"
        contentContainerStyle={{ paddingVertical: CHIP_TOUCH_SLOP.top }}
      >
        {SESSION_SPORTS.map(({ value, labelKey }) => (
          <Chip
            key={value}
            label={t(labelKey)}
            selected={value === sport}
            onPress={() => onChange(value)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

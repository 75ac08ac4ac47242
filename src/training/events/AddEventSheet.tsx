import { type Dispatch, type SetStateAction, useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { useToday } from "@/diet/day/useToday";
import type { EventRecord } from "@/records/eventRecord";
import { FuelPlanTimeline } from "@/today/modes/FuelPlanTimeline";
import { TierField } from "@/today/modes/TierField";
import { manualDates } from "@/training/manualDates";
import { DateField } from "@/ui/forms/DateField";
import { FormField } from "@/ui/forms/FormField";
import { FormSheet } from "@/ui/forms/FormSheet";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MutedText } from "@/ui/MutedText";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { isCalendarDate } from "@/values/dates";
import { newId } from "@/values/newId";
import {
  draftOf,
  type EventDraft,
  exampleMinutes,
  toEvent,
  withMinutes,
  withTier,
} from "./eventDraft";

interface AddEventSheetProps {
  visible: boolean;
  /** The event to edit; null adds one. */
  event: EventRecord | null;
  /** Stores the event, and rejects when that fails. */
  onSave: (event: EventRecord) => Promise<void>;
  onClose: () => void;
}

export const AddEventSheet = startingAfresh(function AddEventSheet({
  visible,
  onSave,
  onClose,
  ...props
}: AddEventSheetProps) {
  const { t } = useTranslation();
  const today = useToday();
  const [event] = useState(props.event);
  // A save that is tried again must not add a second event.
  const [id] = useState(() => event?.id ?? newId());
  const [draft, setDraft] = useState(() => draftOf(event));
  const { save, isSaving } = useSaveGuard(async () => {
    await onSave(toEvent(draft, event, id));
    return onClose;
  });
  const isSynced = event?.source === "intervals";
  const isComplete = draft.name.trim() !== "" && manualDates(today).includes(draft.date);

  return (
    <FormSheet
      visible={visible}
      title={t(event ? "events.editTitle" : "events.addTitle")}
      onClose={onClose}
      canSave={isSynced || isComplete}
      onSave={save}
      isSaving={isSaving}
    >
      <View className="gap-4">
        {isSynced ? (
          <>
            <FixedField label={t("events.field.name")} value={event.name} />
            <FixedField label={t("events.field.date")} value={event.date} />
          </>
        ) : (
          <>
            <FormField
              label={t("events.field.name")}
              value={draft.name}
              onChangeText={(name) => setDraft((last) => ({ ...last, name }))}
            />
            <DateField
              label={t("events.field.date")}
              placeholder={t("events.field.datePlaceholder")}
              value={draft.date}
              onChange={(date) => setDraft((last) => ({ ...last, date }))}
              {...manualDates(today).limits}
            />
          </>
        )}
        <FuelFields event={event} draft={draft} setDraft={setDraft} />
      </View>
    </FormSheet>
  );
});

/** What belongs to the training platform. */
function FixedField({ label, value }: { label: string; value: string }) {
  return (
    <View accessible className="gap-1">
      <MutedText size="small">{label}</MutedText>
      <Text className="text-[15px] leading-5 text-foreground">{value}</Text>
    </View>
  );
}

interface FuelFieldsProps {
  event: EventRecord | null;
  draft: EventDraft;
  setDraft: Dispatch<SetStateAction<EventDraft>>;
}

function FuelFields({ event, draft, setDraft }: FuelFieldsProps) {
  const { t } = useTranslation();
  const { tier, date } = draft;
  return (
    <>
      <TierField tier={tier} onChange={(chosen) => setDraft((last) => withTier(last, chosen))} />
      <View className="gap-1.5">
        <FormField
          label={t("events.field.expectedMin")}
          keyboardType="number-pad"
          placeholder={t("events.field.expectedMinPlaceholder", {
            min: exampleMinutes(event, tier),
          })}
          value={draft.minutesText}
          onChangeText={(text) => setDraft((last) => withMinutes(last, text))}
        />
        <Text className="text-xs text-muted">{t("events.field.expectedMinHint")}</Text>
      </View>
      <SwitchRow
        className="py-1"
        title={t("events.field.fuelPlan")}
        value={draft.hasFuelPlan}
        onValueChange={(hasFuelPlan) => setDraft((last) => ({ ...last, hasFuelPlan }))}
      />
      {isCalendarDate(date) && (
        <View>
          <SectionHeader uppercase label={t("fuel.timelineTitle")} />
          <FuelPlanTimeline tier={tier} eventDate={date} />
        </View>
      )}
    </>
  );
}

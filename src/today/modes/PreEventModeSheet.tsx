import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { useToday } from "@/diet/day/useToday";
import { getFuelStep } from "@/diet/modes/getFuelStep";
import type { NextStep } from "@/diet/modes/nextSteps";
import { pickDrivingEvent } from "@/diet/modes/pickDrivingEvent";
import { isPreEventWindowActive } from "@/diet/modes/windowModes";
import { type EventRecord, MANUAL_EVENT_MAX_LOOKAHEAD_DAYS } from "@/records/eventRecord";
import type { FuelTier } from "@/records/fuelTiers";
import type { Profile } from "@/records/profile";
import { manualDates } from "@/training/manualDates";
import { Button } from "@/ui/Button";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { Card } from "@/ui/lists/Card";
import { MutedText } from "@/ui/MutedText";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { useHeld } from "@/ui/useHeld";
import { shiftDay } from "@/values/dates";
import { FuelPlanTimeline } from "./FuelPlanTimeline";
import type { ModeSheetProps } from "./modeSheet.types";
import { PreEventModeFields } from "./PreEventModeFields";

interface PreEventModeSheetProps extends ModeSheetProps {
  /** The upcoming events. */
  events: EventRecord[];
  afterEventSteps?: readonly NextStep[];
  /** Runs before the mode is switched off, which stays on when this rejects. */
  onEnd?: () => Promise<void>;
}

/** Switches the fuelling before an event on, or shows its plan and ends it. */
export const PreEventModeSheet = startingAfresh(function PreEventModeSheet(
  props: PreEventModeSheetProps,
) {
  const { visible, onUpdate, onEnd, onClose } = props;
  const { t } = useTranslation();
  const today = useToday();
  const { save, isSaving } = useSaveGuard(async (patch: Partial<Profile>) => {
    if (!patch.pre_event_active) await onEnd?.();
    await onUpdate(patch);
    return onClose;
  });
  const { profile, events, afterEventSteps } = useHeld(props, isSaving || !visible);
  const [enabled, setEnabled] = useState(false);
  const [date, setDate] = useState(profile.pre_event_date ?? "");
  const [tier, setTier] = useState<FuelTier>(profile.pre_event_tier ?? "long");

  const isActive = isPreEventWindowActive(profile, today);
  const maxDate = shiftDay(today, MANUAL_EVENT_MAX_LOOKAHEAD_DAYS);
  const isDateValid = manualDates(today).includes(date);
  const drivingEvent = isActive ? null : pickDrivingEvent(events, today);

  return (
    <BottomSheet
      visible={visible}
      title={t(isActive ? "preEventMode.statusActive" : "preEventMode.statusInactive")}
      onClose={onClose}
      saving={isSaving}
      footer={
        !isActive && (
          <FormActionBar
            mainLabel={t("preEventMode.enableButton")}
            mainLoading={isSaving}
            mainDisabled={!enabled || !isDateValid || drivingEvent !== null}
            onMain={() =>
              save({ pre_event_active: true, pre_event_date: date, pre_event_tier: tier })
            }
            onBack={onClose}
            backAccessibilityLabel={t("common.cancel")}
          />
        )
      }
    >
      {isActive ? (
        <View className="gap-4">
          <RunningPlan profile={profile} today={today} afterSteps={afterEventSteps} />
          <Button
            variant="destructive"
            label={t("preEventMode.endButton")}
            loading={isSaving}
            onPress={() => save({ pre_event_active: false })}
          />
        </View>
      ) : (
        <View className="gap-4">
          <PreEventModeFields
            enabled={enabled}
            onEnabledChange={setEnabled}
            dateText={date}
            onDateTextChange={setDate}
            maxDateISO={maxDate}
            tier={tier}
            onTierChange={setTier}
          />
          {enabled && isDateValid && (
            <Card variant="alt" elevated={false} className="gap-3">
              <Text className="text-sm font-semibold text-foreground">
                {t("fuel.timelineTitle")}
              </Text>
              <FuelPlanTimeline tier={tier} eventDate={date} />
              <MutedText size="fine">{t("preEventMode.disclaimer")}</MutedText>
            </Card>
          )}
          {drivingEvent && (
            <MutedText>{t("preEventMode.drivenBy", { name: drivingEvent.name })}</MutedText>
          )}
        </View>
      )}
    </BottomSheet>
  );
});

interface RunningPlanProps {
  profile: Profile;
  today: string;
  afterSteps?: readonly NextStep[];
}

function RunningPlan({ profile, today, afterSteps }: RunningPlanProps) {
  const { t } = useTranslation();
  const { pre_event_tier: tier, pre_event_date: eventDate } = profile;
  if (!tier || !eventDate) return null;
  return (
    <>
      <Text className="text-[15px] font-semibold leading-5 text-foreground">
        {t(`fuel.phase.${getFuelStep(tier, eventDate, today).phase}`)}
      </Text>
      <FuelPlanTimeline tier={tier} eventDate={eventDate} afterSteps={afterSteps} />
    </>
  );
}

import type { TFunction } from "i18next";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { localNumber } from "@/i18n/localNumber";
import { parseEventMetrics } from "@/records/eventMetrics";
import type { EventRecord } from "@/records/eventRecord";
import { effectiveFuelTier } from "@/records/inferFuelTier";
import { FuelPlanTimeline } from "@/today/modes/FuelPlanTimeline";
import { DetailNotes } from "@/training/DetailNotes";
import { type Fact, FactList } from "@/training/FactList";
import { SourceBadge } from "@/training/SourceBadge";
import { sportName } from "@/training/sportName";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { useLastGiven } from "@/ui/useLastGiven";
import { daysBetweenISO, fmtFullDate, todayISO, toLocale } from "@/values/dates";
import { formatDistance, formatDuration, formatPace } from "../activityFormats";
import { TierBadge } from "./TierBadge";

interface EventDetailSheetProps {
  /** Null closes the sheet. */
  event: EventRecord | null;
  onClose: () => void;
}

/** All that is known of an event. */
export function EventDetailSheet({ event, onClose }: EventDetailSheetProps) {
  const shown = useLastGiven(event);
  return (
    <BottomSheet visible={event !== null} title={shown?.name} onClose={onClose}>
      {shown && <EventDetails event={shown} />}
    </BottomSheet>
  );
}

function EventDetails({ event }: { event: EventRecord }) {
  const { t, i18n } = useTranslation();
  const tier = effectiveFuelTier(event);
  return (
    <View className="gap-6">
      <FactList facts={listFacts(event, t, toLocale(i18n.language))} />
      <DetailNotes text={parseEventMetrics(event.event_json)?.description} />
      {event.fuel_plan && (
        <View>
          <SectionHeader uppercase label={t("fuel.timelineTitle")} />
          <FuelPlanTimeline tier={tier} eventDate={event.date} />
        </View>
      )}
      <View className="flex-row gap-1.5">
        <TierBadge tier={tier} />
        <SourceBadge event={event} />
      </View>
    </View>
  );
}

function listFacts(event: EventRecord, t: TFunction, locale: string): Fact[] {
  const { date, priority, sport, distance_m } = event;
  const { plannedTimeS } = parseEventMetrics(event.event_json) ?? {};
  const countdown = t("events.countdownDays", { count: daysBetweenISO(todayISO(), date) });
  const pace = distance_m && plannedTimeS && formatPace(distance_m / plannedTimeS);
  return [
    [t("events.field.date"), fmtFullDate(date, locale)],
    [t("events.detail.countdown"), countdown],
    [t("events.detail.priority"), priority && t(`events.detail.priority${priority}`)],
    [t("events.detail.sport"), sportName(sport, t)],
    [
      t("events.detail.plannedDistance"),
      distance_m !== null && localNumber(formatDistance(distance_m)),
    ],
    [
      t("events.detail.plannedDuration"),
      plannedTimeS !== undefined && formatDuration(plannedTimeS),
    ],
    [t("events.detail.targetPace"), pace],
  ];
}

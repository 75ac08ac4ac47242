import type { TFunction } from "i18next";
import Utensils from "lucide-react-native/icons/utensils";
import { useTranslation } from "react-i18next";
import { getFuelPlanStart } from "@/diet/modes/getFuelStep";
import { localNumber } from "@/i18n/localNumber";
import type { EventRecord } from "@/records/eventRecord";
import { effectiveFuelTier } from "@/records/inferFuelTier";
import { CalendarRow } from "@/training/CalendarRow";
import { SourceBadge } from "@/training/SourceBadge";
import { sportName } from "@/training/sportName";
import { Badge } from "@/ui/lists/Badge";
import { mixHex } from "@/ui/theme/palette";
import { useColors } from "@/ui/theme/theme";
import { daysBetweenISO, fmtDateInSentence, todayISO, toLocale } from "@/values/dates";
import { formatKilometres } from "../activityFormats";
import { TierBadge } from "./TierBadge";

interface EventRowBodyProps {
  event: EventRecord;
  onPress: () => void;
}

/** The row of a race or another event that is still to come. */
export function EventRowBody({ event, onPress }: EventRowBodyProps) {
  const { t } = useTranslation();
  return (
    <CalendarRow
      name={event.name}
      date={event.date}
      details={listDetails(event, t)}
      badges={
        <>
          {event.fuel_plan && <FuelPlanBadge event={event} />}
          <TierBadge tier={effectiveFuelTier(event)} />
          <SourceBadge event={event} />
        </>
      }
      onPress={onPress}
    />
  );
}

function listDetails({ date, priority, sport, distance_m }: EventRecord, t: TFunction) {
  return [
    t("events.countdownDays", { count: daysBetweenISO(todayISO(), date) }),
    priority,
    sportName(sport, t),
    distance_m !== null && localNumber(formatKilometres(distance_m)),
  ];
}

/** The targets will follow the event, or do so already. */
function FuelPlanBadge({ event }: { event: EventRecord }) {
  const { t, i18n } = useTranslation();
  const { sub, bg } = useColors();
  const start = getFuelPlanStart(effectiveFuelTier(event), event.date);
  const label =
    start <= todayISO()
      ? t("events.fuelRunning")
      : t("events.fuelQueued", { date: fmtDateInSentence(start, toLocale(i18n.language)) });
  return (
    <Badge
      icon={<Utensils size={12} color={sub} />}
      accessibilityLabel={label}
      bgColor={mixHex(sub, bg, 0.18)}
    />
  );
}

import { useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import type { EventRecord } from "@/records/eventRecord";
import { SessionDetailSheet } from "@/training/sessions/SessionDetailSheet";
import { SessionRowBody } from "@/training/sessions/SessionRowBody";
import { storedSessionToEvent } from "../stored/planSessionEvent";
import type { StoredSession, StoredWeek } from "../stored/storedWeek";
import type { WeekSummary } from "../stored/weekSummary";
import { useWeekSessionEvents } from "./useWeekSessionEvents";

interface WeekSessionsProps {
  week: StoredWeek;
  summary: WeekSummary | null;
}

/** The sessions of a week: those of the calendar, and as they were planned where it has none. */
export function WeekSessions({ week, summary }: WeekSessionsProps) {
  const { t } = useTranslation();
  const events = useWeekSessionEvents(week);
  const [openSession, setOpenSession] = useState<EventRecord | null>(null);
  const toEvent = (session: StoredSession) => {
    const { eventId, sport } = session;
    // Another version of the app may know more sports.
    const sportLabel = t(`trainings.plan.sport.${sport}`, { defaultValue: sport });
    return events?.get(eventId ?? "") ?? storedSessionToEvent(session, sportLabel, summary);
  };
  return (
    <View>
      {events &&
        week.sessions.map((session) => {
          const event = toEvent(session);
          return (
            <SessionRowBody
              key={session.externalId}
              session={event}
              onPress={() => setOpenSession(event)}
            />
          );
        })}
      <SessionDetailSheet session={openSession} onClose={() => setOpenSession(null)} hidePlanWeek />
    </View>
  );
}

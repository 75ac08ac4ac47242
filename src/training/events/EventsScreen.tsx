import { useCallback, useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { useLiveRead } from "@/db/live/useLiveRead";
import { listUpcomingSessions } from "@/db/tables/events";
import { useToday } from "@/diet/day/useToday";
import type { Database } from "@/platform/database/database.types";
import { useFab } from "@/shell/tabs/FABHost";
import { useFabActions } from "@/shell/tabs/useFabActions";
import { useIntervalsSyncAll } from "@/training/intervals/useIntervalsSyncAll";
import { SessionList } from "@/training/sessions/SessionList";
import { SessionSheets } from "@/training/sessions/SessionSheets";
import { useSessionSheets } from "@/training/sessions/useSessionSheets";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { HintSheet } from "@/ui/help/HintSheet";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { useStableCallback } from "@/ui/useStableCallback";
import { CalendarBody } from "./CalendarBody";
import { CalendarModeSheets } from "./CalendarModeSheets";
import { EventList } from "./EventList";
import { EventSheets } from "./EventSheets";
import { type CalendarMode, useEventsHeaderActions } from "./eventsHeaderActions";
import { NoEvents, NoSessions } from "./NoEvents";
import { useEventSheets } from "./useEventSheets";
import { useEventsLink } from "./useEventsLink";

const SEGMENTS = [
  { value: "events", labelKey: "events.tabs.events" },
  { value: "sessions", labelKey: "events.tabs.sessions" },
] as const;

const PRIMARY_ACTIONS = ["event", "plan", "session"] as const;

/** The races, other events and training sessions that are still to come. */
export function EventsScreen() {
  const { t } = useTranslation();
  const today = useToday();
  const platform = useIntervalsSyncAll(today);
  const { events, status, reload } = platform;
  const sessions = useUpcomingSessions(today);
  const eventSheets = useEventSheets();
  const sessionSheets = useSessionSheets();
  const [segment, setSegment] = useState<"events" | "sessions">("events");
  const [openMode, setOpenMode] = useState<CalendarMode | null>(null);
  const isFormOpen =
    eventSheets.sheets.sheetEvent !== "closed" || sessionSheets.sheets.sheetSession !== "closed";

  // Beside what the new one will join, whichever list is shown now.
  const addEvent = useStableCallback(() => {
    setSegment("events");
    eventSheets.add();
  });
  const addSession = useStableCallback(() => {
    setSegment("sessions");
    sessionSheets.add();
  });

  useEventsLink(({ tab, add, editSession }) => {
    if (tab === "events" || tab === "sessions") setSegment(tab);
    if (add === "event") addEvent();
    if (add === "session") addSession();
    if (editSession) sessionSheets.editStored(editSession);
  });
  useFab({
    actions: useFabActions(PRIMARY_ACTIONS, { event: addEvent, session: addSession }, true),
    onLongPress: addEvent,
  });
  const sync = useStableCallback(() => platform.sync());
  useEventsHeaderActions({
    onSync: platform.configured ? sync : null,
    onOpenMode: setOpenMode,
    showsPlanButton: segment === "sessions" && sessions.value?.length === 0,
  });

  return (
    <View className="flex-1 bg-background">
      <View className="px-5 pt-3">
        <SegmentedControl options={SEGMENTS} value={segment} onChange={setSegment} />
      </View>
      {segment === "events" ? (
        <CalendarBody
          items={status === "loaded" ? events : undefined}
          hasFailed={status === "failed"}
          reload={reload}
          empty={<NoEvents onAdd={addEvent} platform={platform} />}
          list={<EventList key={today} events={events} {...eventSheets.rowHandlers} />}
        />
      ) : (
        <CalendarBody
          items={sessions.value}
          hasFailed={sessions.status === "failed"}
          reload={sessions.reload}
          empty={<NoSessions onAdd={addSession} platform={platform} />}
          list={
            <SessionList
              key={today}
              sessions={sessions.value ?? []}
              {...sessionSheets.rowHandlers}
            />
          }
        />
      )}
      <EventSheets {...eventSheets.sheets} />
      <SessionSheets {...sessionSheets.sheets} />
      <CalendarModeSheets
        open={openMode}
        onClose={() => setOpenMode(null)}
        events={events}
        reloadEvents={reload}
      />
      <AppAlert {...platform.alert} onClose={platform.clearAlert} />
      <HintSheet
        hintId="plansTab"
        title={t("events.hint.title")}
        body={t("events.hint.body")}
        // The add button of another tab leads straight to a form.
        isHeldBack={isFormOpen}
      />
    </View>
  );
}

function useUpcomingSessions(today: string) {
  return useLiveRead(useCallback((db: Database) => listUpcomingSessions(db, today), [today]));
}

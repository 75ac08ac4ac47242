import { useState } from "react";
import type { EventRecord } from "@/records/eventRecord";
import type { PlanSport } from "@/records/planSports";
import {
  DEFAULT_HOURS_TEXT,
  DEFAULT_PLAN_LEVEL,
  DEFAULT_PLAN_SPORT_SELECTION,
  defaultStartDate,
  isEventTooSoon,
  type PlanFormValues,
} from "./planFormValues";

/** The target choice that means a goal in words. */
export const CUSTOM_TARGET_VALUE = "custom";

/** Until the user picks a start, it is tomorrow, whenever that is. */
type PlanDraft = Omit<PlanFormValues, "startDate"> & { pickedStart: string | null };

const NEW_DRAFT: PlanDraft = {
  targetKind: "event",
  eventId: null,
  targetText: "",
  level: DEFAULT_PLAN_LEVEL,
  hoursText: DEFAULT_HOURS_TEXT,
  sports: DEFAULT_PLAN_SPORT_SELECTION,
  pickedStart: null,
  availabilityNote: "",
};

/** What the user has answered so far. `events` is undefined while they are loading. */
export function usePlanDraft(events: readonly EventRecord[] | undefined, today: string) {
  const [{ pickedStart, ...draft }, setDraft] = useState(NEW_DRAFT);
  const [offered, setOffered] = useState<readonly EventRecord[]>();
  if (events && events !== offered) {
    setOffered(events);
    setDraft((current) => withOfferedTarget(current, events, today));
  }

  const change = (changes: Partial<PlanDraft>) =>
    setDraft((current) => ({ ...current, ...changes }));
  const selectTarget = (value: string) =>
    setDraft((current) =>
      value === CUSTOM_TARGET_VALUE
        ? { ...current, targetKind: "text" }
        : withEvent(current, value, events),
    );
  const toggleSport = (sport: PlanSport) =>
    setDraft((current) => ({ ...current, sports: toggled(current.sports, sport) }));

  const values: PlanFormValues = { ...draft, startDate: pickedStart ?? defaultStartDate(today) };
  return { values, change, selectTarget, toggleSport };
}

/** The first event that leaves enough time, or else the first one, which says what is wrong with it. */
function withOfferedTarget(
  draft: PlanDraft,
  events: readonly EventRecord[],
  today: string,
): PlanDraft {
  const offered = events.find(({ date }) => !isEventTooSoon(date, today)) ?? events[0];
  if (!offered) return { ...draft, targetKind: "text" };
  return draft.eventId ? draft : { ...draft, eventId: offered.id };
}

function withEvent(
  draft: PlanDraft,
  eventId: string,
  events: readonly EventRecord[] = [],
): PlanDraft {
  const eventDate = events.find(({ id }) => id === eventId)?.date;
  const startsAfter = draft.pickedStart && eventDate && draft.pickedStart > eventDate;
  return {
    ...draft,
    targetKind: "event",
    eventId,
    pickedStart: startsAfter ? null : draft.pickedStart,
  };
}

/** The last sport stays on. */
function toggled(sports: readonly PlanSport[], sport: PlanSport): readonly PlanSport[] {
  if (!sports.includes(sport)) return [...sports, sport];
  return sports.length > 1 ? sports.filter((chosen) => chosen !== sport) : sports;
}

import type { EventRecord } from "@/records/eventRecord";
import { isCalendarDate } from "@/values/dates";
import { isEventTooSoon, type PlanFormValues, resolveHours } from "./planFormValues";

export const PLAN_WIZARD_STEPS = [
  "target",
  "plan",
  "availability",
  "attachments",
  "summary",
] as const;

export type PlanWizardStep = (typeof PLAN_WIZARD_STEPS)[number];

/** Where the user can mend each error. */
const STEP_OF_ERROR = {
  eventRequired: "target",
  eventPast: "target",
  eventTooSoon: "target",
  textRequired: "target",
  sportsRequired: "plan",
  startInvalid: "plan",
  startPast: "plan",
  startAfterEvent: "plan",
  hoursInvalid: "availability",
} as const satisfies Record<string, PlanWizardStep>;

export type PlanFormError = keyof typeof STEP_OF_ERROR;

/** The first error, in the order of the steps. */
export function validateStartPlanForm(
  form: PlanFormValues,
  events: readonly EventRecord[],
  today: string,
): PlanFormError | null {
  const event = chosenEvent(form, events);
  return (
    (form.targetKind === "event" ? eventError(event, today) : textError(form)) ??
    (form.sports.length === 0 ? "sportsRequired" : null) ??
    startError(form.startDate, event, today) ??
    (resolveHours(form.hoursText, form.availabilityNote).ok ? null : "hoursInvalid")
  );
}

/** A later step counts as valid while an earlier one has an error. */
export function planStepError(
  step: PlanWizardStep,
  form: PlanFormValues,
  events: readonly EventRecord[],
  today: string,
): PlanFormError | null {
  const error = validateStartPlanForm(form, events, today);
  return error && STEP_OF_ERROR[error] === step ? error : null;
}

/** Null for a goal in words. */
export function chosenEvent(
  { targetKind, eventId }: Pick<PlanFormValues, "targetKind" | "eventId">,
  events: readonly EventRecord[],
): EventRecord | null {
  if (targetKind !== "event") return null;
  return events.find(({ id }) => id === eventId) ?? null;
}

function eventError(event: EventRecord | null, today: string): PlanFormError | null {
  if (!event) return "eventRequired";
  if (event.date <= today) return "eventPast";
  return isEventTooSoon(event.date, today) ? "eventTooSoon" : null;
}

function textError({ targetText }: PlanFormValues): PlanFormError | null {
  return targetText.trim() === "" ? "textRequired" : null;
}

function startError(
  startDate: string,
  event: EventRecord | null,
  today: string,
): PlanFormError | null {
  if (!isCalendarDate(startDate)) return "startInvalid";
  if (startDate < today) return "startPast";
  return event && startDate > event.date ? "startAfterEvent" : null;
}

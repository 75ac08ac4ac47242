import type { NewTrainingPlan } from "@/db/tables/trainingPlans";
import type { EventRecord } from "@/records/eventRecord";
import { cutText } from "@/values/cutText";
import type { PlanAttachmentMeta } from "../attachments/attachment.types";
import { serializePlanSports } from "../stored/planSportsJson";
import { chosenEvent, type PlanFormError, validateStartPlanForm } from "./planFormErrors";
import {
  MAX_AVAILABILITY_CHARS,
  MAX_TARGET_TEXT_CHARS,
  type PlanFormValues,
  resolveHours,
  resolvePlanSchedule,
} from "./planFormValues";

interface NewPlanContext {
  id: string;
  today: string;
  /** Those that the form offers. */
  events: readonly EventRecord[];
  attachments: readonly PlanAttachmentMeta[];
}

type BuiltPlan = { ok: true; plan: NewTrainingPlan } | { ok: false; error: PlanFormError };

export function buildNewTrainingPlan(
  form: PlanFormValues,
  { id, today, events, attachments }: NewPlanContext,
): BuiltPlan {
  const error = validateStartPlanForm(form, events, today);
  if (error) return { ok: false, error };

  const event = chosenEvent(form, events);
  const { startDate, eventDate, totalWeeks } = resolvePlanSchedule(form.startDate, event);
  const hours = resolveHours(form.hoursText, form.availabilityNote);
  const plan: NewTrainingPlan = {
    id,
    target_kind: form.targetKind,
    target_event_id: event?.id ?? null,
    target_text: event ? null : cutText(form.targetText.trim(), MAX_TARGET_TEXT_CHARS),
    level: form.level,
    hours_per_week: hours.ok ? hours.hours : null,
    start_date: startDate,
    event_date: eventDate,
    total_weeks: totalWeeks,
    attachments_json: serializeAttachments(attachments),
    sports_json: serializePlanSports(form.sports),
    availability_note: cutText(form.availabilityNote.trim(), MAX_AVAILABILITY_CHARS) || null,
  };
  return { ok: true, plan };
}

/** Without the addresses of the files, which differ from phone to phone. */
function serializeAttachments(attachments: readonly PlanAttachmentMeta[]): string | null {
  if (attachments.length === 0) return null;
  return JSON.stringify(attachments.map(({ name, mime, size }) => ({ name, mime, size })));
}

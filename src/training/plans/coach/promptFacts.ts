import type { EventRecord } from "@/records/eventRecord";
import type { Profile } from "@/records/profile";
import type { TrainingPlanRow } from "@/records/rows.types";
import { planTargetName } from "../facts/planTargetName";
import type { PromptProfile, PromptTarget } from "./trainingPrompt.types";

type PlanTarget = Pick<TrainingPlanRow, "target_kind" | "target_text" | "event_date">;

export function buildPromptTarget(plan: PlanTarget, event: EventRecord | null): PromptTarget {
  const isForEvent = plan.target_kind === "event" && event !== null;
  return {
    kind: isForEvent ? "event" : "text",
    text: planTargetName(plan, event?.name ?? null),
    eventDate: plan.event_date || (isForEvent ? event.date : null),
    longEvent: isForEvent && event.long_event,
    isRace: isForEvent && event.is_race,
  };
}

export function profileForPrompt(
  profile: Pick<Profile, "sex" | "age" | "height_cm" | "weight_kg">,
): PromptProfile {
  const { sex, age, height_cm, weight_kg } = profile;
  return { sex, age, heightCm: height_cm, weightKg: weight_kg };
}

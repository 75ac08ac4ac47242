import type { Language } from "@/i18n/i18n";
import type { PlanSport } from "@/records/planSports";
import type { PromptAttachment } from "../attachments/attachment.types";
import type { PromptBreak } from "../periodization/trainingBreak";
import type { WeekPhase } from "../periodization/weekPhase";
import type { PlanLevel } from "../planLevels";
import type { WeekSummary } from "../stored/weekSummary";

/** What a plan trains for. */
export interface PromptTarget {
  kind: "event" | "text";
  /** The event's name, or the goal in the user's words. */
  text: string;
  eventDate: string | null;
  /** False for a goal, like `isRace`. */
  longEvent: boolean;
  isRace: boolean;
}

export interface PromptProfile {
  sex: string | null;
  age: number | null;
  heightCm: number | null;
  weightKg: number | null;
}

export interface PromptBEvent {
  name: string;
  date: string;
  longEvent: boolean;
  isRace: boolean;
}

interface KeptSession {
  date: string;
  sport: PlanSport;
  durationMin: number;
  name: string;
}

/** All that the coach is told when a week is planned. */
export interface TrainingPromptInput extends WeekPhase {
  profile: PromptProfile | null;
  deficitKcal: number | null;
  target: PromptTarget;
  level: PlanLevel;
  /** Null for a plan whose weeks are sized by its availability note. */
  hoursPerWeek: number | null;
  /** None stands for all of them. */
  sports: readonly PlanSport[];
  availabilityNote: string | null;
  /** The athlete's wishes for this week. */
  userNote: string | null;
  /** By date. */
  bEvents: readonly PromptBEvent[];
  weekIndex: number;
  /** Null for a plan without an end. */
  totalWeeks: number | null;
  /** For a full week, also when this one is short. Only used with `hoursPerWeek`. */
  volumeTargetHours: number | null;
  /** The same in percent of a normal week, for a plan without hours. */
  volumeTargetPercent: number | null;
  weekStart: string;
  weekEnd: string;
  /** The first day that may be planned, in a stored week that has begun or has something done. */
  planFromDate: string | null;
  /** The sessions before that day, and those that are done; they stay. */
  keptSessions: readonly KeptSession[];
  attachments: readonly PromptAttachment[];
  /** This week is a soft restart after it. */
  returnFromBreak: PromptBreak | null;
  /** A break during the week before; it only counts without `returnFromBreak`. */
  recentBreak: PromptBreak | null;
  previousSummary: WeekSummary | null;
  language: Language;
}

/** The two texts of an AI request. */
export interface CoachPrompt {
  system: string;
  user: string;
}

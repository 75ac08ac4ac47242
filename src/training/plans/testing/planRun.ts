import type { AiProvider } from "@/db/tables/aiProviders";
import { createPlan, getPlan, listWeeks, type NewTrainingPlan } from "@/db/tables/trainingPlans";
import type { Database } from "@/platform/database/database.types";
import type { PlanRunContext } from "../coach/planRunContext.types";
import { parseStoredSessions } from "../stored/storedWeek";

/** A plan for a goal that starts on Monday, 12 January 2026. */
export async function addPlan(db: Database, changes: Partial<NewTrainingPlan> = {}): Promise<void> {
  await createPlan(db, {
    id: "p",
    target_kind: "text",
    target_text: "Run far",
    level: "intermediate",
    hours_per_week: 6,
    start_date: "2026-01-12",
    ...changes,
  });
}

/** A run on the plan as it is stored, on its first day, with everything connected. */
export async function planRun(
  db: Database,
  changes: Partial<PlanRunContext> = {},
): Promise<PlanRunContext> {
  const plan = await getPlan(db, "p");
  if (!plan) throw new Error("There is no plan");
  return {
    db,
    plan,
    provider: { id: "ai" } as AiProvider,
    intervals: { apiKey: "key", athleteId: "i1" },
    today: "2026-01-12",
    language: "en",
    target: { kind: "text", text: "Run far", eventDate: null, longEvent: false, isRace: false },
    profile: null,
    deficitKcal: null,
    recoveryBreak: null,
    loadAttachments: async () => ({ attachments: [], skipped: [] }),
    signal: new AbortController().signal,
    onStage: () => {},
    ...changes,
  };
}

/** A reply of the coach with a run of 30 minutes on each of the days. */
export function coachReply(...days: string[]): string {
  const sessions = days.map((date) => ({
    sport: "run",
    date,
    duration_min: 30,
    intensity: "easy",
    name: `Run ${date.slice(-2)}`,
    description: "- run 30m z2 hr",
  }));
  return JSON.stringify({ week_summary: "Easy does it", sessions });
}

export async function storedWeek(db: Database, weekIndex: number) {
  const rows = await listWeeks(db, "p");
  return parseStoredSessions(rows.find((row) => row.week_index === weekIndex)?.sessions_json);
}

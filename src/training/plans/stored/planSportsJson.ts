import { DEFAULT_PLAN_SPORTS_JSON, PLAN_SPORTS, type PlanSport } from "@/records/planSports";
import { parseList } from "@/values/parseList";

/** In their fixed order; all sports when none is chosen. */
export function serializePlanSports(sports: readonly string[]): string {
  const chosen = knownSports(sports);
  return chosen.length > 0 ? JSON.stringify(chosen) : DEFAULT_PLAN_SPORTS_JSON;
}

/** All sports when the text names none. */
export function parsePlanSports(sportsJson: string | null): PlanSport[] {
  const chosen = knownSports(parseList(sportsJson));
  return chosen.length > 0 ? chosen : [...PLAN_SPORTS];
}

function knownSports(sports: readonly unknown[]): PlanSport[] {
  return PLAN_SPORTS.filter((sport) => sports.includes(sport));
}

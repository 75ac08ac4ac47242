import { sessionIdFromDoneEntryId } from "@/db/calendar/sessionDoneEntry";
import type { EntryRow } from "@/records/rows.types";
import { buildRoute } from "@/values/buildRoute";

type Activity = Pick<EntryRow, "id" | "food_name" | "kcal" | "carbs_g">;

/** Where an activity is edited. That of a session which was marked done follows the session. */
export function activityEditRoute({ id, food_name, kcal, carbs_g }: Activity): string {
  const sessionId = sessionIdFromDoneEntryId(id);
  if (sessionId) return buildRoute("/events", { tab: "sessions", editSession: sessionId });
  return buildRoute("/add-activity", { id, description: food_name, kcal, carbs: carbs_g });
}

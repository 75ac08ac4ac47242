import { readInParts } from "@/db/rows/readInParts";
import type { Database } from "@/platform/database/database.types";
import type { EventRecord } from "@/records/eventRecord";
import type { Profile } from "@/records/profile";
import type { NoteRow, TableRows } from "@/records/rows.types";
import { getPhases } from "../tables/deficitPhases";
import { listAllEvents } from "../tables/events";
import { IS_OWN_FOOD } from "../tables/foodLibrary";
import { getNote } from "../tables/note";
import { getProfile } from "../tables/profile";

type ExportedLists = Omit<
  { [Table in keyof TableRows]: TableRows[Table][] },
  "profile" | "note" | "events" | "ai_providers"
>;

/** All live rows, but for AI providers and the foods that are not the user's own. */
export interface DataExport extends ExportedLists {
  /** With plain keys. */
  profile: Profile | null;
  note: NoteRow | null;
  events: EventRecord[];
}

/** One transaction, so that no dish comes without the ingredients that are saved with it. */
export function exportAllData(db: Database): Promise<DataExport> {
  return db.transaction(async (tx) => ({
    entries: await getLiveRows(tx, "entries"),
    daily_targets: await getLiveRows(tx, "daily_targets"),
    profile: await getProfile(tx),
    note: await getNote(tx),
    dishes: await getLiveRows(tx, "dishes"),
    dish_ingredients: await getLiveRows(tx, "dish_ingredients"),
    food_library: await getLiveRows(tx, "food_library", IS_OWN_FOOD),
    weight_entries: await getLiveRows(tx, "weight_entries"),
    meal_tags: await getLiveRows(tx, "meal_tags"),
    basket_items: await tx.all("SELECT * FROM basket_items ORDER BY rowid"),
    events: await listAllEvents(tx),
    reminders: await getLiveRows(tx, "reminders"),
    deficit_phases: await getPhases(tx),
    drafts: await getLiveRows(tx, "drafts"),
    entries_archive: await getLiveRows(tx, "entries_archive"),
    training_plans: await getLiveRows(tx, "training_plans"),
    training_plan_weeks: await getLiveRows(tx, "training_plan_weeks"),
  }));
}

/** In the order in which they were added, which an import restores. */
function getLiveRows<Table extends keyof TableRows>(
  tx: Database,
  table: Table,
  where = "true",
): Promise<TableRows[Table][]> {
  return readInParts(tx, `SELECT * FROM ${table} WHERE deleted_at IS NULL AND ${where}`);
}

import { replaceProfile } from "@/db/allData/replaceProfile";
import { insertEntriesArchiveRows, insertNoteRow } from "@/db/rows/insertRows";
import { settleReceivedRows } from "@/db/upgrade/settleReceivedRows";
import type { Database } from "@/platform/database/database.types";
import { isBlankProfile } from "@/records/profile";
import { INTERNAL_CUT_NUDGE_ID } from "@/records/reminder";
import type { EntriesArchiveRow, ProfileTableRow, TableRows } from "@/records/rows.types";
import { parseSessionMetrics } from "@/records/sessionMetrics";
import { todayISO } from "@/values/dates";
import { deletePairedDoneEntries } from "../calendar/sessionDoneEntry";
import {
  endSeededCutWithAnother,
  getPhases,
  keepEnds,
  seedDeficitPhaseIfMissing,
} from "../tables/deficitPhases";
import { archiveCutoff } from "../tables/entriesArchive";
import { listUnmarkedPairings, pairSession } from "../tables/events";
import { IS_LIVE_FOOD } from "../tables/liveEntries";
import type { SyncedTable } from "./changedRows";
import { receiveDishes, receivePlans } from "./receiveParts";
import { isLive, listIds, listNewer, writeRows } from "./writeRows";

/**
 * Rows of other phones, with their times on this phone's clock and the account as their owner. Of a
 * deleted one, id and times count.
 */
export type ReceivedRows = { [Table in SyncedTable]: TableRows[Table][] };

interface Receiver {
  accountId: string;
  /** Whether the phone has never been in step with the account. */
  isNew: boolean;
}

export interface Reception {
  /** The reminders that were here before, deleted or not. */
  knownReminderIds: ReadonlySet<string>;
  /** The reminders of training plans that gave way to another one. */
  endedReminderIds: readonly string[];
}

/**
 * Takes over what is newer than here, and what was deleted elsewhere, whenever that was. All of it or
 * nothing.
 */
export function receiveRows(
  db: Database,
  rows: ReceivedRows,
  { accountId, isNew }: Receiver,
): Promise<Reception> {
  return db.transaction(async (tx) => {
    await writeRows(tx, "meal_tags", rows.meal_tags);
    const knownReminderIds = await receiveReminders(tx, rows.reminders);
    await receivePhases(tx, rows.deficit_phases);
    const endedReminderIds = await receivePlans(tx, rows.training_plans, rows.training_plan_weeks);
    await receiveLog(tx, rows, accountId);
    await receiveDishes(tx, rows.dishes, rows.dish_ingredients);
    await writeRows(tx, "food_library", rows.food_library);
    await writeRows(tx, "weight_entries", rows.weight_entries);
    const newEvents = await listNewer(tx, "events", rows.events);
    await receiveEvents(tx, rows.events);
    await writeRows(tx, "daily_targets", rows.daily_targets);
    await receiveProfile(tx, rows.profile[0], isNew);
    await receiveNote(tx, rows);
    // Only for what has come in: the user may have cleared the log of the other sessions.
    await settleReceivedRows(tx, newEvents);
    return { knownReminderIds, endedReminderIds };
  });
}

/** Each phone decides for itself which reminders ring; one that is new here is off. */
async function receiveReminders(
  tx: Database,
  rows: ReceivedRows["reminders"],
): Promise<ReadonlySet<string>> {
  const known = await tx.all<{ id: string; enabled: number }>(
    "SELECT id, enabled FROM reminders WHERE id IN (SELECT value FROM json_each(?))",
    [listIds(rows)],
  );
  const switches = new Map(known.map(({ id, enabled }) => [id, enabled]));
  const wanted = rows.filter((row) => isLive(row) || row.id !== INTERNAL_CUT_NUDGE_ID);
  await writeRows(
    tx,
    "reminders",
    wanted.map((row) => ({ ...row, enabled: switches.get(row.id) ?? 0 })),
  );
  return new Set(switches.keys());
}

async function receivePhases(tx: Database, rows: ReceivedRows["deficit_phases"]): Promise<void> {
  const phasesBefore = await getPhases(tx);
  await writeRows(tx, "deficit_phases", rows);
  await keepEnds(tx, phasesBefore);
  await endSeededCutWithAnother(tx);
}

/**
 * Another phone may mark a session done without having heard of the activity that did it. While that is in
 * the log, the session stays paired with it, and the mark doesn't count beside it. A session that was marked
 * here already may have been unpaired on the training platform, which has the last word.
 */
async function receiveEvents(tx: Database, rows: ReceivedRows["events"]): Promise<void> {
  const marked = rows.filter(({ event_json }) => parseSessionMetrics(event_json)?.manualDone);
  const pairings = await listUnmarkedPairings(
    tx,
    marked.map(({ id }) => id),
  );
  await writeRows(tx, "events", rows);
  for (const { intervalsId, activityId } of pairings)
    await pairSession(tx, intervalsId, activityId);
  await deletePairedDoneEntries(tx);
}

/** Food of a day that is kept as its sum must not count beside it. */
async function receiveLog(tx: Database, rows: ReceivedRows, accountId: string): Promise<void> {
  const cutoff = archiveCutoff(todayISO());
  const days = rows.entries_archive.filter((day) => isLive(day) && day.date < cutoff);
  if (days.length > 0) await receiveArchive(tx, days, accountId);
  const archived = await tx.all<{ date: string }>(
    `SELECT date FROM entries_archive
     WHERE date < ? AND deleted_at IS NULL AND user_id IN (?, '')`,
    [cutoff, accountId],
  );
  const archivedDates = new Set(archived.map(({ date }) => date));
  const isFolded = (entry: (typeof rows.entries)[number]) =>
    isLive(entry) && entry.entry_type === "food" && archivedDates.has(entry.date);
  const foldedIds = new Set(rows.entries.filter(isFolded).map(({ id }) => id));

  await receiveDrafts(
    tx,
    rows.drafts.filter(
      ({ kind, target_id }) => kind !== "entry" || !foldedIds.has(target_id ?? ""),
    ),
  );
  await writeRows(
    tx,
    "entries",
    rows.entries.filter(({ id }) => !foldedIds.has(id)),
  );
}

/**
 * A day whose food is still here gets a sum of its own, out of this food and what comes in with it. Of
 * two sums the later one stays, unless it counts less food.
 */
async function receiveArchive(
  tx: Database,
  days: ReceivedRows["entries_archive"],
  accountId: string,
): Promise<void> {
  const open = await tx.all<{ date: string }>(
    `SELECT DISTINCT date FROM entries
     WHERE date IN (SELECT value FROM json_each(?)) AND source IS NOT 'auto_buffer' AND ${IS_LIVE_FOOD}`,
    [JSON.stringify(days.map(({ date }) => date))],
  );
  const openDates = new Set(open.map(({ date }) => date));
  const stored = await tx.all<EntriesArchiveRow>(
    "SELECT * FROM entries_archive WHERE user_id = ?",
    [accountId],
  );
  const sums = new Map(stored.map((day) => [day.date, day]));
  const isWanted = ({ date, updated_at, entry_count }: EntriesArchiveRow) => {
    const sum = sums.get(date);
    if (!sum) return !openDates.has(date);
    return (updated_at ?? "") > (sum.updated_at ?? "") && entry_count >= sum.entry_count;
  };
  await insertEntriesArchiveRows(tx, days.filter(isWanted), { onConflict: "replace" });
}

const DRAFT_KINDS = ["dish", "entry", "log-dish"];

/** What is still being typed here outlives an older deletion. */
async function receiveDrafts(tx: Database, rows: ReceivedRows["drafts"]): Promise<void> {
  const known = rows.filter(({ kind }) => DRAFT_KINDS.includes(kind));
  await writeRows(tx, "drafts", known, "drafts.updated_at <= gone.value ->> 'updated_at'");
}

/** A filled profile stays; one without anything about the user gives way on a new phone. */
async function receiveProfile(
  tx: Database,
  profile: ProfileTableRow | undefined,
  isNew: boolean,
): Promise<void> {
  if (!profile || !isLive(profile)) return;
  const stored = await tx.first<ProfileTableRow>("SELECT * FROM profile");
  if (stored && !(isNew && isLive(stored) && isBlankProfile(stored))) return;
  await replaceProfile(tx, {
    ...profile,
    language: stored?.language ?? profile.language,
    synced_at: null,
  });
  await seedDeficitPhaseIfMissing(tx, todayISO());
}

async function receiveNote(tx: Database, { note: [note] }: ReceivedRows): Promise<void> {
  if (!note || !isLive(note) || !note.updated_at) return;
  const stored = await tx.first<{ updated_at: string | null }>("SELECT updated_at FROM note");
  if (stored?.updated_at && stored.updated_at >= note.updated_at) return;
  await insertNoteRow(tx, { ...note, synced_at: null }, { onConflict: "replace" });
}

import { insertDeficitPhaseRow } from "@/db/rows/insertRows";
import { softDelete } from "@/db/rows/softDelete";
import { updateRow } from "@/db/rows/updateRow";
import type { Database } from "@/platform/database/database.types";
import { rankPhases, SEEDED_PHASE_PREFIX } from "@/records/rankPhases";
import type { DeficitPhaseRow } from "@/records/rows.types";
import { newId } from "@/values/newId";
import { roundWhole } from "@/values/numbers";

/**
 * A cut is a chain of phases without gaps: a change of phase ends the open one on the day on which
 * the next one starts. At most one phase is open.
 */
export function getPhases(db: Database): Promise<DeficitPhaseRow[]> {
  return db.all("SELECT * FROM deficit_phases WHERE deleted_at IS NULL ORDER BY start_date, rowid");
}

export function getDeletedPhases(db: Database): Promise<DeficitPhaseRow[]> {
  return db.all("SELECT * FROM deficit_phases WHERE deleted_at IS NOT NULL");
}

/** Does nothing while a phase is open. A new cut never starts inside an earlier one. */
export function startCut(db: Database, kcal: number, date: string): Promise<void> {
  return db.transaction(async (tx) => {
    if (await keepOneOpenPhase(tx)) return;
    const last = await tx.first<{ end: string | null }>(
      "SELECT max(end_date) AS end FROM deficit_phases WHERE deleted_at IS NULL",
    );
    const start = last?.end && last.end > date ? last.end : date;
    await openDeficit(tx, newId(), kcal, start);
  });
}

/** Days before the date keep their deficit. */
export function changeKcal(db: Database, kcal: number, date: string): Promise<void> {
  return db.transaction(async (tx) => {
    const open = await keepOneOpenPhase(tx);
    if (open?.kind !== "deficit" || open.kcal === roundWhole(kcal)) return;
    if (open.start_date >= date) {
      await updateRow(tx, "deficit_phases", open.id, { kcal: roundWhole(kcal) });
      return;
    }
    await replaceByDeficit(tx, open, kcal, date);
  });
}

/** For a profile from elsewhere that brings no phases: its deficit is what runs from the date on. */
export function followDeficit(db: Database, kcal: number, date: string): Promise<void> {
  return db.transaction(async (tx) => {
    if (kcal <= 0) return stopCut(tx, date);
    await startCut(tx, kcal, date);
    await changeKcal(tx, kcal, date);
  });
}

export function stopCut(db: Database, date: string): Promise<void> {
  return db.transaction(async (tx) => {
    const open = await keepOneOpenPhase(tx);
    if (open) await closePhase(tx, open, date);
  });
}

type MaintenanceReason = NonNullable<DeficitPhaseRow["reason"]>;

export function startMaintenance(
  db: Database,
  reason: MaintenanceReason,
  date: string,
): Promise<void> {
  return db.transaction(async (tx) => {
    const open = await keepOneOpenPhase(tx);
    if (open?.kind === "deficit") await replaceByMaintenance(tx, open, reason, date);
  });
}

/** Resumes the deficit; without a new one, that from before the pause. Without either the cut is over. */
export function endMaintenance(db: Database, kcal: number, date: string): Promise<void> {
  return db.transaction(async (tx) => {
    const open = await keepOneOpenPhase(tx);
    if (open?.kind !== "maintenance") return;
    const deficit = await findDeficit(tx, open, kcal);
    if (deficit > 0) await replaceByDeficit(tx, open, deficit, date);
    else await closePhase(tx, open, date);
  });
}

/**
 * Lets the open phase follow what the day asks for: a pause with this reason, or, without one, the
 * deficit. A diet break is the user's own and ends only for a reason.
 */
export async function followReason(
  db: Database,
  reason: MaintenanceReason | null,
  kcal: number,
  date: string,
  /** Whether a pause may end on a day that asks for none. */
  mayEnd: (pause: DeficitPhaseRow) => boolean = () => true,
): Promise<void> {
  const isOutOfStep = (open: DeficitPhaseRow) =>
    reason
      ? open.reason !== reason
      : open.kind === "maintenance" && open.reason !== "diet_break" && mayEnd(open);

  // Most days change nothing and need no transaction.
  const [current, ...surplus] = await getOpenPhases(db);
  if (surplus.length === 0 && !(current && isOutOfStep(current))) return;
  await db.transaction(async (tx) => {
    const open = await keepOneOpenPhase(tx);
    if (!open || !isOutOfStep(open)) return;
    if (reason) return replaceByMaintenance(tx, open, reason, date);
    const deficit = await findDeficit(tx, open, kcal);
    // Where none is known, the cut waits for a phone that knows it.
    if (deficit > 0) await replaceByDeficit(tx, open, deficit, date);
  });
}

/**
 * Opens a first cut from the profile's deficit. Deleted phases count: that cut was ended. Only where
 * the user has just chosen the deficit, one that was taken back on its first day is forgotten.
 */
export function seedDeficitPhaseIfMissing(
  db: Database,
  date: string,
  { isChosen = false } = {},
): Promise<void> {
  return db.transaction(async (tx) => {
    const profile = await tx.first<{ deficit_kcal: number }>(
      `SELECT deficit_kcal FROM profile WHERE id = 1 AND deleted_at IS NULL AND deficit_kcal > 0
         AND NOT EXISTS (SELECT 1 FROM deficit_phases ${isChosen ? "WHERE deleted_at IS NULL" : ""})`,
    );
    if (!profile) return;
    await openDeficit(tx, newId(), profile.deficit_kcal, date, SEEDED_PHASE_PREFIX + newId());
  });
}

/**
 * For what a sync has brought: a cut that this app opened by itself beside one of another phone, which
 * it had not heard of, is over when that one is.
 */
export async function endSeededCutWithAnother(tx: Database): Promise<void> {
  const [open] = await getOpenPhases(tx);
  if (!open?.id.startsWith(SEEDED_PHASE_PREFIX)) return;
  const other = await tx.first<{ end: string | null }>(
    `SELECT max(end_date) AS end FROM deficit_phases WHERE deleted_at IS NULL AND cut_id IN
       (SELECT cut_id FROM deficit_phases
        WHERE start_date <= ? AND end_date > ? AND id <> ? AND deleted_at IS NULL)`,
    [open.start_date, open.start_date, open.id],
  );
  if (other?.end) await closePhase(tx, open, other.end);
}

/**
 * For what a sync has brought: a phone that had not heard of an end may have gone on. A phase that had ended
 * here ends no later, and a cut that was stopped here gets no further days.
 */
export async function keepEnds(tx: Database, before: readonly DeficitPhaseRow[]): Promise<void> {
  const phaseEnds = new Map(before.map(({ id, end_date }) => [id, end_date]));
  // The phases come in order, so that each cut keeps the end of its last one.
  const cutEnds = new Map(before.map(({ cut_id, end_date }) => [cut_id, end_date]));
  const phases = await getPhases(tx);
  // Beside a newer cut the further days stay: a phone on which the stopped one still ran may have ended the
  // newer one in its favour, and no cut would be left.
  const wereAllCutsStopped = phases.every(({ cut_id }) => cutEnds.get(cut_id));
  for (const phase of phases) {
    const cutEnd = wereAllCutsStopped ? cutEnds.get(phase.cut_id) : null;
    const end = phaseEnds.get(phase.id) ?? cutEnd;
    if (end && (!phase.end_date || phase.end_date > end)) await closePhase(tx, phase, end);
  }
}

/**
 * Gives the open phase. A sync may have brought more than one: the first in rank stays, and each
 * other one ends where the one before it starts.
 */
async function keepOneOpenPhase(tx: Database): Promise<DeficitPhaseRow | null> {
  const [current, ...surplus] = await getOpenPhases(tx);
  if (!current) return null;
  let next = current;
  for (const phase of surplus) {
    await closePhase(tx, phase, next.start_date);
    next = phase;
  }
  return current;
}

async function getOpenPhases(db: Database): Promise<DeficitPhaseRow[]> {
  return rankPhases(
    await db.all<DeficitPhaseRow>(
      "SELECT * FROM deficit_phases WHERE deleted_at IS NULL AND end_date IS NULL",
    ),
  );
}

async function replaceByMaintenance(
  tx: Database,
  open: DeficitPhaseRow,
  reason: MaintenanceReason,
  date: string,
) {
  await closePhase(tx, open, date);
  await insertDeficitPhaseRow(tx, {
    id: newId(),
    cut_id: open.cut_id,
    kind: "maintenance",
    reason,
    start_date: date,
  });
}

async function replaceByDeficit(tx: Database, open: DeficitPhaseRow, kcal: number, date: string) {
  await closePhase(tx, open, date);
  await openDeficit(tx, open.cut_id, kcal, date);
}

/**
 * What a paused cut goes on with: the profile's deficit, or what the cut took off before. Profiles stay on
 * their phones: that of a second one may know nothing of the cut. 0 when neither is known.
 */
async function findDeficit(
  tx: Database,
  { cut_id }: DeficitPhaseRow,
  profileKcal: number,
): Promise<number> {
  if (profileKcal > 0) return profileKcal;
  const phase = await tx.first<Pick<DeficitPhaseRow, "kcal">>(
    `SELECT kcal FROM deficit_phases WHERE cut_id = ? AND kind = 'deficit'
     ORDER BY start_date DESC, updated_at DESC`,
    [cut_id],
  );
  return phase?.kcal ?? 0;
}

async function openDeficit(tx: Database, cutId: string, kcal: number, date: string, id = newId()) {
  await insertDeficitPhaseRow(tx, {
    id,
    cut_id: cutId,
    kind: "deficit",
    kcal: roundWhole(kcal),
    start_date: date,
  });
}

/** A phase that would cover no day is deleted. */
async function closePhase(tx: Database, phase: DeficitPhaseRow, date: string) {
  if (phase.start_date >= date) await softDelete(tx, "deficit_phases", "id = ?", [phase.id]);
  else await updateRow(tx, "deficit_phases", phase.id, { end_date: date });
}

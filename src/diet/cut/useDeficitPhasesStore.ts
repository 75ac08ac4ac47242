import { replaceEqualDeep } from "@tanstack/react-query";
import { create } from "zustand";
import {
  endMaintenance,
  getPhases,
  startCut,
  startMaintenance,
  stopCut,
} from "@/db/tables/deficitPhases";
import { isProfileOutdated } from "@/db/tables/profile";
import { reconcileModes } from "@/diet/modes/reconcileModes";
import type { Database } from "@/platform/database/database.types";
import type { Profile } from "@/records/profile";
import type { DeficitPhaseRow } from "@/records/rows.types";
import { todayISO } from "@/values/dates";
import { Turns } from "@/values/Turns";

interface DeficitPhasesState {
  /** By their first day. */
  phases: DeficitPhaseRow[];
  initialized: boolean;
  /** Reads the phases once; again only when forced to, after something else changed them. */
  load: (db: Database, options?: { force?: boolean }) => Promise<void>;
  /** Starts a cut; when its first days ask for a pause, it begins with that. */
  start: (db: Database, kcal: number, startDate: string, profile: Profile) => Promise<void>;
  stop: (db: Database) => Promise<void>;
  startBreak: (db: Database) => Promise<void>;
  /** Resumes the deficit with so many kcal, or as it was before when they are 0. */
  endBreak: (db: Database, kcal: number) => Promise<void>;
  reconcile: (db: Database, profile: Profile) => Promise<void>;
}

export const useDeficitPhasesStore = create<DeficitPhasesState>((set, get) => {
  const changes = new Turns();
  const loads = new Turns();

  /** Changes run one after another; each takes place on the day on which its turn comes. */
  const change = (db: Database, work: (tx: Database, today: string) => Promise<void>) =>
    changes.take(async () => {
      const phases = await db.transaction(async (tx) => {
        await work(tx, todayISO());
        return getPhases(tx);
      });
      showPhases(phases);
    });

  return {
    phases: [],
    initialized: false,

    load: (db, { force = false } = {}) =>
      loads.take(async () => {
        // Should this fail, whoever needs the phases next reads them again.
        if (force) set({ initialized: false });
        if (!get().initialized) showPhases(await getPhases(db));
      }),

    start: (db, kcal, startDate, profile) =>
      change(db, async (tx, today) => {
        await startCut(tx, kcal, startDate);
        await reconcileModes(tx, profile, today);
      }),

    stop: (db) => change(db, stopCut),

    startBreak: (db) => change(db, (tx, today) => startMaintenance(tx, "diet_break", today)),

    endBreak: (db, kcal) => change(db, (tx, today) => endMaintenance(tx, kcal, today)),

    reconcile: (db, profile) =>
      change(db, async (tx, today) => {
        // The cut follows a newer profile already.
        if (!(await isProfileOutdated(tx, profile))) await reconcileModes(tx, profile, today);
      }),
  };
});

/** For whoever has just read them, and has more to show at the same moment. */
export function showPhases(phases: DeficitPhaseRow[]): void {
  useDeficitPhasesStore.setState((shown) => ({
    // The same list as before, unless it has changed: all targets are worked out from it.
    phases: replaceEqualDeep(shown.phases, phases),
    initialized: true,
  }));
}

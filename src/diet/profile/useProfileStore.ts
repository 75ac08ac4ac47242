import { replaceEqualDeep } from "@tanstack/react-query";
import { create } from "zustand";
import { getPhases } from "@/db/tables/deficitPhases";
import { getProfile, markProfileSynced, upsertProfile } from "@/db/tables/profile";
import { onProfileSaved } from "@/diet/cut/onProfileSaved";
import { showPhases } from "@/diet/cut/useDeficitPhasesStore";
import { rememberModes } from "@/diet/modes/withPastModes";
import type { Database } from "@/platform/database/database.types";
import { defaultProfile } from "@/records/defaultProfile";
import { isLongTier } from "@/records/fuelTiers";
import type { Profile } from "@/records/profile";
import { pickKeys } from "@/records/profileKeys";
import { nowIso, todayISO } from "@/values/dates";
import { Turns } from "@/values/Turns";

/** A function does what is saved together with the profile. It gives null to leave that as it is. */
type ProfileChange =
  Partial<Profile> | ((tx: Database, profile: Profile) => Promise<Partial<Profile> | null>);

interface ProfileState {
  /** The defaults until a profile is loaded, and while there is none. */
  profile: Profile;
  /** Also during a reload. Stays true when the first load fails. */
  loading: boolean;
  initialized: boolean;
  /** Reads the profile once; again only when forced to, after something else changed it. */
  load: (db: Database, options?: { force?: boolean }) => Promise<void>;
  /** Saves the profile and lets the running cut follow it, or changes neither. */
  update: (db: Database, change: ProfileChange) => Promise<void>;
  markSynced: (db: Database) => Promise<void>;
}

export const useProfileStore = create<ProfileState>((set, get) => {
  /** So that the copy in memory is always that of the last read or write. */
  const turns = new Turns();

  return {
    profile: defaultProfile,
    loading: true,
    initialized: false,

    load: (db, { force = false } = {}) =>
      turns.take(async () => {
        if (get().initialized && !force) return;
        set({ loading: true });
        try {
          const read = (await getProfile(db)) ?? defaultProfile;
          // The same object as before, unless it has changed: most of Today is drawn from it.
          set(({ profile }) => ({ profile: replaceEqualDeep(profile, read), initialized: true }));
        } finally {
          set({ loading: !get().initialized });
        }
      }),

    update: (db, change) =>
      turns.take(async () => {
        const saved = await saveProfile(db, change);
        if (!saved) return;
        const { profile, phases } = saved;
        // In one step: a target that is made of the one without the other is wrong.
        showPhases(phases);
        set({ profile, initialized: true, loading: false });
      }),

    markSynced: (db) =>
      turns.take(async () => {
        const synced_at = nowIso();
        await markProfileSynced(db, synced_at);
        set(({ profile }) => ({ profile: { ...profile, synced_at } }));
      }),
  };
});

/** Changes the stored profile: the copy in memory may be older, or not loaded yet. */
function saveProfile(db: Database, change: ProfileChange) {
  return db.transaction(async (tx) => {
    const stored = await getProfile(tx);
    const before = stored ?? defaultProfile;
    const patch = typeof change === "function" ? await change(tx, before) : change;
    if (!patch) return null;
    const changed = { ...before, ...patch };
    const profile = {
      ...changed,
      pre_event_long_event: isLongTier(changed.pre_event_tier),
      past_modes: rememberModes(before, changed, todayISO()),
      updated_at: nowIso(),
      synced_at: null,
    };
    // A stored key that cannot be read now must outlive the save.
    await upsertProfile(tx, { ...profile, ...pickKeys(stored ? patch : profile) });
    await onProfileSaved(tx, profile, before.deficit_kcal);
    return { profile, phases: await getPhases(tx) };
  });
}

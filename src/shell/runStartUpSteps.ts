import { runAutoBackupIfDue } from "@/backup/runAutoBackupIfDue";
import { startSession } from "@/cloud/account/session";
import { setEntryInsertedListener } from "@/db/entries";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { notifyTagLogged } from "@/notifications/schedule/notifyTagLogged";
import { startReminders } from "@/notifications/schedule/startReminders";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import type { Profile } from "@/records/profile";
import { deleteFilesOfDeletedPlans } from "@/training/plans/lifecycle/deleteTrainingPlan";
import { openWelcomeIfNeeded } from "./openWelcomeIfNeeded";
import { refreshRemoteConfig } from "./remoteConfig/remoteConfig";
import { announceWhatsNew } from "./updates/announceWhatsNew";

interface StartUp {
  db: Database;
  /** The defaults when there is none yet; null when it could not be read. */
  profile: Profile | null;
}

/** By the names under which their failures are logged. */
const steps: Record<string, (startUp: StartUp) => unknown> = {
  announceWhatsNew,
  greetOnce,
  loadBasket: ({ db }) => useSimulationBasketStore.getState().hydrate(db),
  backUp: ({ db }) => runAutoBackupIfDue(db),
  refreshRemoteConfig,
  listenToEntries: () => setEntryInsertedListener(notifyTagLogged),
  startReminders: ({ db }) => startReminders(db),
  startSession: ({ db }) => startSession(db),
  deletePlanFiles: ({ db }) => deleteFilesOfDeletedPlans(db),
};

/** Starts all steps in their order; none waits for another, or stops one by failing. */
export function runStartUpSteps(startUp: StartUp): void {
  for (const [name, step] of Object.entries(steps)) {
    // The app works without it, and the next start tries again.
    runStep(step, startUp).catch(logFailure(`Start-up step ${name}`));
  }
}

async function runStep(step: (startUp: StartUp) => unknown, startUp: StartUp) {
  await step(startUp);
}

let greetedWith: Database | null = null;

/** Not again when the whole app is drawn anew, as by a browser's forward button. */
async function greetOnce({ db, profile }: StartUp) {
  if (!profile || greetedWith === db) return;
  greetedWith = db;
  await openWelcomeIfNeeded(profile);
}

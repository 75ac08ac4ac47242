import { runAutoBackupIfDue } from "@/backup/runAutoBackupIfDue";
import { startSession } from "@/cloud/account/session";
import { setEntryInsertedListener } from "@/db/tables/entries";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { notifyTagLogged } from "@/notifications/schedule/notifyTagLogged";
import { startReminders } from "@/notifications/schedule/startReminders";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import type { Profile } from "@/records/profile";
import { deleteFilesOfUnfinishedPlans } from "@/training/plans/attachments/unfinishedPlans";
import { deleteFilesOfDeletedPlans } from "@/training/plans/lifecycle/deleteTrainingPlan";
import { openWelcomeIfNeeded } from "./openWelcomeIfNeeded";
import { refreshRemoteConfig } from "./remoteConfig/remoteConfig";
import { announceWhatsNew } from "./updates/announceWhatsNew";

interface StartUp {
  db: Database;
  /** The defaults when there is none yet; null when it could not be read. */
  profile: Profile | null;
}

type Steps<Input> = Record<string, (input: Input) => unknown>;

/** By the names under which their failures are logged. */
const steps: Steps<StartUp> = {
  announceWhatsNew,
  greetOnce,
  loadBasket: ({ db }) => useSimulationBasketStore.getState().hydrate(db),
  listenToEntries: () => setEntryInsertedListener(notifyTagLogged),
  startReminders: ({ db }) => startReminders(db),
};

/** What reads the whole database, or loads the library of the account service. */
const lateSteps: Steps<Database> = {
  backUp: runAutoBackupIfDue,
  refreshRemoteConfig,
  startSession,
  deletePlanFiles: deleteFilesOfDeletedPlans,
  deleteUnfinishedPlanFiles: deleteFilesOfUnfinishedPlans,
};

/** Starts what belongs to the first screen or must not miss anything. */
export function runStartUpSteps(startUp: StartUp): void {
  runAll(steps, startUp);
}

/** Starts the rest, for which nobody waits. */
export function runLateSteps(db: Database): void {
  runAll(lateSteps, db);
}

/** Starts all steps in their order; none waits for another, or stops one by failing. */
function runAll<Input>(all: Steps<Input>, input: Input): void {
  for (const [name, step] of Object.entries(all)) {
    // The app works without it, and the next start tries again.
    runStep(step, input).catch(logFailure(`Start-up step ${name}`));
  }
}

async function runStep<Input>(step: (input: Input) => unknown, input: Input) {
  await step(input);
}

let greetedWith: Database | null = null;

/** Not again when the whole app is drawn anew, as by a browser's forward button. */
async function greetOnce({ db, profile }: StartUp) {
  if (!profile || greetedWith === db) return;
  greetedWith = db;
  await openWelcomeIfNeeded(profile);
}

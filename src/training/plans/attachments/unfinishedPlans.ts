import { getPlan } from "@/db/tables/trainingPlans";
import type { Database } from "@/platform/database/database.types";
import { files } from "@/platform/files/files";
import { newId } from "@/values/newId";
import { deleteAttachments } from "./pickAttachments";

/*
 * A plan has files before it is stored. Should the system close the app then, only a mark tells of them:
 * a file with the plan's id as its name, and in it the run of the app that the plan was made in.
 */

const FOLDER = "unfinished-plans";
const THIS_RUN = newId();

/** Before the first file is copied. */
export function markUnfinished(planId: string): Promise<void> {
  return files.writeText("documents", `${FOLDER}/${planId}`, THIS_RUN);
}

/** Of plans that an earlier run of the app has not come to store. */
export async function deleteFilesOfUnfinishedPlans(db: Database): Promise<void> {
  for (const { name: planId } of await files.list("documents", FOLDER)) {
    const mark = `${FOLDER}/${planId}`;
    if ((await files.readText("documents", mark)) === THIS_RUN) continue;
    if (!(await getPlan(db, planId))) await deleteAttachments(planId);
    await files.remove("documents", mark);
  }
}

import { Turns } from "@/values/Turns";

const turns = new Turns();
let jobs = 0;

/**
 * For what rewrites whole tables: syncs, restores, resets, the folding of old food. One job runs
 * after another, so a job that starts one and waits for it waits for ever.
 */
export async function withMaintenanceBusy<Result>(job: () => Promise<Result>): Promise<Result> {
  jobs++;
  try {
    return await turns.take(job);
  } finally {
    jobs--;
  }
}

/** Whether a job runs or waits. */
export function isMaintenanceBusy(): boolean {
  return jobs > 0;
}

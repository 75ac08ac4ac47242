import { useSaveGuard } from "./useSaveGuard";

/** How to leave a form after an action; `false` keeps it open. */
export type Leave = false | (() => void);

/** `useSaveGuard` for a form with several actions, of which one runs at a time. */
export function useRunGuard() {
  const { save: run, isSaving } = useSaveGuard((action: () => Promise<Leave>) => action());
  return { run, isSaving };
}

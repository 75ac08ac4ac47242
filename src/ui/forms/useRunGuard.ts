import { type Leave, useSaveGuard } from "./useSaveGuard";

/** `useSaveGuard` for a form with several actions, of which one runs at a time. */
export function useRunGuard() {
  const { save: run, isSaving } = useSaveGuard((action: () => Promise<Leave>) => action());
  return { run, isSaving };
}
